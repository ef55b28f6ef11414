import type { ReactNode } from 'react'
import { Pressable, type PressableProps, StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'
import { Tovi } from '../components/Tovi'

type BubbleProps = Omit<PressableProps, 'children' | 'style'> & { children: ReactNode }

/** What the assistant says stands on the left, beside its face. */
export const ToviBubble = ({ children, ...props }: BubbleProps) => (
  <Pressable accessible={false} {...props} style={[styles.bubble, styles.tovi]}>
    <Tovi size={24} />
    <View style={styles.content}>{children}</View>
  </Pressable>
)

/** What she says, or may say with a press, stands on the right. */
export const OwnBubble = ({ children, ...props }: BubbleProps) => (
  <Pressable
    accessible={false}
    {...props}
    style={({ pressed }) => [
      styles.bubble,
      styles.own,
      !!props.onPress && styles.suggested,
      pressed && !!props.onPress && styles.pressed,
    ]}
  >
    {typeof children === 'string' ? <Text style={styles.text}>{children}</Text> : children}
  </Pressable>
)

const styles = StyleSheet.create({
  bubble: { maxWidth: '100%', paddingVertical: 10, paddingHorizontal: 12, borderRadius: 12 },
  tovi: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: 8,
    borderTopLeftRadius: 2,
    backgroundColor: '#F1F4F9',
  },
  content: { flexShrink: 1, minHeight: 24, justifyContent: 'center' },
  own: { alignSelf: 'flex-end', borderTopRightRadius: 2, backgroundColor: '#ABE9EB' },
  suggested: { borderWidth: 1, borderColor: theme.primaryColor, backgroundColor: '#EFFBFB' },
  pressed: { opacity: 0.7 },
  text: { color: theme.black, fontSize: 15, lineHeight: 24 },
})
