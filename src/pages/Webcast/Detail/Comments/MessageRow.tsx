import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { ChatMessage } from './messages'

type MessageRowProps = {
  message: ChatMessage
  isOwn: boolean
  onLongPress: (message: ChatMessage) => void
}

export const MessageRow = memo(({ message, isOwn, onLongPress }: MessageRowProps) => (
  <Touch
    style={[styles.bubble, isOwn && styles.own]}
    accessibilityHint="长按复制或投诉"
    onLongPress={() => onLongPress(message)}
  >
    <Photo src={message.userHeader} icon="userFilled" style={styles.photo} />
    <View style={styles.texts}>
      {!isOwn && <Text style={styles.name}>{message.userName}</Text>}
      <Text style={styles.text}>{message.userMessage}</Text>
    </View>
  </Touch>
))

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '92%',
    flexDirection: 'row',
    gap: 8,
    marginTop: 10,
    marginHorizontal: 15,
    padding: 8,
    borderRadius: 12,
    backgroundColor: theme.backgroundColor,
  },
  own: { alignSelf: 'flex-end', flexDirection: 'row-reverse', backgroundColor: '#ABE9EB' },
  photo: { width: 24, height: 24, borderRadius: 12 },
  texts: { flexShrink: 1, minWidth: 0 },
  name: { ...theme.text.small, color: theme.slate },
  text: { ...theme.text.normal, color: theme.black },
})
