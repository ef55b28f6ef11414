import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import { theme } from '@/components/theme'
import { useSelector } from '@/store'
import { Frequent } from './Frequent'
import { Header } from './Header'
import { Services } from './Services'
import { VipStrip } from './VipStrip'

export default function Mine() {
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  useDarkStatusBar()

  return (
    <ScrollView
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
    >
      <LinearGradient colors={['#BDF0EF', theme.backgroundColor]} style={styles.backdrop} />
      <Header />
      <View style={styles.cards}>
        {isSignedIn && <VipStrip />}
        <Frequent />
        <Services />
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { paddingBottom: 20 },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: 320 },
  cards: { gap: 10, paddingHorizontal: 20 },
})
