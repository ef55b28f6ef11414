import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { theme } from '@/components/theme'
import { useShared } from '@/utils/shared'
import type { Room } from './useRoom'

export function UserCount({ room }: { room: Room }) {
  const count = useShared(room.userCount)
  if (!count) return null
  return (
    <View style={styles.pill} accessible accessibilityLabel={`${count}人观看`}>
      <Icon name="user" size={14} color={theme.white} />
      <Text style={styles.count}>{count}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 9,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  count: { ...theme.text.small, color: theme.white },
})
