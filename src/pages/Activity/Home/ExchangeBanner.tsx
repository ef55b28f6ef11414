import { StyleSheet } from 'react-native'
import { LinkItem } from '@/components/LinkItem'
import { useNavigation } from '@/hooks/useNavigation'

/** The way to the courses that she has paid for and not yet chosen. */
export function ExchangeBanner({ count }: { count: number }) {
  const { navigate } = useNavigation()
  return (
    <LinkItem
      icon="ticket"
      title={`可兑换课程：${count} 节`}
      style={styles.banner}
      onPress={() => navigate('Activity', { screen: 'Exchange' })}
    />
  )
}

const styles = StyleSheet.create({ banner: { marginTop: 12, marginHorizontal: 20 } })
