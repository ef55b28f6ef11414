import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Touch } from '@/components/Touch'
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
  <Touch role="link" onPress={onPress}>
    <Card style={styles.row}>
      <Text numberOfLines={1} style={styles.group}>
        {group}
      </Text>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.time}>
          {time}
        </Text>
      </View>
      {isHot && <Text style={styles.hot}>热</Text>}
      {!isRead && <View role="img" aria-label="未读" style={styles.dot} />}
    </Card>
  </Touch>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 10,
    marginHorizontal: 20,
    paddingHorizontal: 10,
    paddingVertical: 10,
  },
  group: {
    ...theme.text.tiny,
    // All titles begin below each other, unless she wants larger letters.
    minWidth: 64,
    maxWidth: '30%',
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: theme.backgroundColor,
    color: theme.slate,

    textAlign: 'center',
  },
  texts: { flex: 1, minWidth: 0 },
  title: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  time: { ...theme.text.small, color: theme.slate },
  hot: {
    ...theme.text.tiny,
    width: 20,
    borderRadius: 4,
    backgroundColor: theme.typeColor.warn.bg,
    color: theme.warnColor,

    textAlign: 'center',
  },
  dot: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: theme.red,
  },
})
