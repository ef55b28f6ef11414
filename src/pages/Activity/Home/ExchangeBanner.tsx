import { StyleSheet } from 'react-native'
import { LinkItem } from '@/components/LinkItem'
import { useNavigation } from '@/hooks/useNavigation'

/** Shows how many paid courses the user can still choose. */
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
