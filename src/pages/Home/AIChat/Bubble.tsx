import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { Tovi } from '../components/Tovi'

type BubbleProps = { children: ReactNode; onLongPress?: () => void }

/** Keyboards and screen readers skip the bubble: its only action is to copy the text by a long press. */
const still = { accessible: false, tabIndex: -1 } as const

/** What the assistant says, on the left. */
export const ToviBubble = ({ children, onLongPress }: BubbleProps) => (
  <Touch {...still} onLongPress={onLongPress} style={[styles.bubble, styles.tovi]}>
    <Tovi size={24} />
    <View style={styles.content}>{children}</View>
  </Touch>
)

/** What the user says, on the right. */
export const OwnBubble = ({ children, onLongPress }: BubbleProps) => (
  <Touch {...still} onLongPress={onLongPress} style={[styles.bubble, styles.own]}>
    {typeof children === 'string' ? <Text style={styles.text}>{children}</Text> : children}
  </Touch>
)

/** A question that the user can ask by pressing it. */
export const SuggestedBubble = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touch onPress={onPress} style={[styles.bubble, styles.own, styles.suggested]}>
    <Text style={styles.text}>{text}</Text>
  </Touch>
)

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '100%',
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
    // In a browser the text can be selected, so the mouse pointer isn't the hand that buttons have.
    cursor: 'auto',
  },
  tovi: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: 8,
    borderTopLeftRadius: 2,
    backgroundColor: '#F1F4F9',
  },
  content: { flexShrink: 1, minHeight: 24, justifyContent: 'center' },
  own: { alignSelf: 'flex-end', borderTopRightRadius: 2, backgroundColor: '#ABE9EB' },
  suggested: {
    borderWidth: 1,
    borderColor: theme.primaryColor,
    backgroundColor: '#EFFBFB',
    cursor: 'pointer',
  },
  text: { ...theme.text.large, color: theme.black },
})
