import { StyleSheet, Text, View } from 'react-native'
import { ListCard } from '@/components/ListCard'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'

type MessageRowProps = {
  group: string
  title: string
  time?: string
  isRead?: boolean
  isHot?: boolean
  onPress: () => void
}

export const MessageRow = ({ group, title, time, isRead, isHot, onPress }: MessageRowProps) => (
  <ListCard onPress={onPress}>
    <View style={styles.row}>
      <Tag text={group} style={styles.group} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.title, !isRead && styles.unread]}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.time}>
          {time}
        </Text>
      </View>
      {isHot && <Tag type="warn" text="热" />}
      {!isRead && <View role="img" aria-label="未读" style={styles.dot} />}
    </View>
  </ListCard>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // Aligns the titles of all rows, unless the user has set a very large font.
  group: { minWidth: 76, textAlign: 'center' },
  texts: { flex: 1, minWidth: 0 },
  title: { ...theme.text.normal, color: theme.black },
  unread: { fontWeight: 'bold' },
  time: { ...theme.text.small, color: theme.slate },
  dot: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: theme.red,
  },
})
