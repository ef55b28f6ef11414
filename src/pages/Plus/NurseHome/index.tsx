/*
 * Stacks the sections of the nurse's home page in a scroll view over a gradient band. The sections
 * get no props: they read the store or send their own requests.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { GradientBackground } from '@/components/GradientBackground'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getBadgeCount } from '@/services/plus/counts'
import { useDispatch } from '@/store'
import { HotMenus } from './HotMenus'
import { Income } from './Income'
import { Menus } from './Menus'
import { Person } from './Person'
import { WaitingOrder } from './WaitingOrder'

/** The first page of home care for a certified nurse. */
export function NurseHome() {
  const dispatch = useDispatch()
  // The result isn't used here, since HotMenus and Menus read plus.statusCounts from the store
  // themselves.
  useRecord('counts', () => dispatch(getBadgeCount()))
  return (
    <View style={styles.page}>
      <GradientBackground style={styles.band} />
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

/**
 * The band is absolute and rendered first, so it stays behind the content and doesn't move when
 * the page scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.backgroundColor },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 196 },
  content: { gap: 12, paddingTop: 12, paddingBottom: 20, paddingHorizontal: 20 },
})
