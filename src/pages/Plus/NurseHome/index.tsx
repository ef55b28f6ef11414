import { ScrollView, StyleSheet, View } from 'react-native'
import { GradientBackground } from '@/components/GradientBackground'
import { Header } from '@/components/Header'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getBadgeCount } from '@/services/plus/counts'
import { useDispatch } from '@/store'
import { HotMenus } from './HotMenus'
import { Income } from './Income'
import { Menus } from './Menus'
import { Person } from './Person'
import { WaitingOrder } from './WaitingOrder'

/** Where a certified nurse begins: what waits for her, and what she has earned. */
export function NurseHome() {
  const dispatch = useDispatch()
  useRecord('counts', () => dispatch(getBadgeCount()))
  useLightStatusBar()
  return (
    <View style={styles.page}>
      <GradientBackground style={styles.band} />
      <Header title="护士首页" isDark bgColor="transparent" statusBarColor="transparent" />
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Person />
        <Income />
        <HotMenus />
        <WaitingOrder />
        <Menus />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.backgroundColor },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 240 },
  content: { gap: 12, paddingTop: 56, paddingBottom: 20, paddingHorizontal: 20 },
})
