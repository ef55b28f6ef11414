import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, Text, TextInput, View } from 'react-native'
import type { Message } from '@/hooks/useMessage'
import { useShared } from '@/utils/shared'
import { Icon } from './Icon'
import { Touch } from './Touch'
import { theme } from './theme'

/** What stands in the field before she types. */
export const SEND_PROMPT = '说点什么...'

type SendFieldProps = {
  message: Message
  /** For a screen reader. */
  label: string
  autoFocus?: boolean
  /** In the place of the send button while nothing is typed. */
  idle?: ReactNode
}

/** Grows with its text, which the button and the keyboard send. It stands in a `SendBar`. */
export function SendField({ message, label, autoFocus, idle }: SendFieldProps) {
  const { draft, isBusy, send } = message
  const text = useShared(draft)
  return (
    <>
      <View style={styles.growing}>
        {/* The height of the text is that of the field: not every browser lets one grow. */}
        <Text aria-hidden style={[styles.text, styles.measure]}>{`${text}\u200b`}</Text>
        <TextInput
          aria-label={label}
          placeholder={SEND_PROMPT}
          placeholderTextColor={theme.hint}
          multiline
          returnKeyType="send"
          // Phones and browsers have each their own word for a return key that sends.
          submitBehavior="submit"
          blurOnSubmit
          autoFocus={autoFocus}
          readOnly={isBusy}
          value={text}
          onChangeText={draft.set}
          onSubmitEditing={send}
          style={[styles.text, styles.field]}
        />
      </View>
      {(!text && idle) || <SendButton message={message} />}
    </>
  )
}

export function SendButton({ message }: { message: Message }) {
  const { draft, isBusy, send } = message
  const isEmpty = useShared(draft, (text) => !text)
  const isDisabled = isEmpty || isBusy
  return (
    <Touch
      accessibilityLabel="发送"
      accessibilityState={{ disabled: isDisabled, busy: isBusy }}
      disabled={isDisabled}
      style={[styles.button, isEmpty && styles.idle]}
      onPress={send}
    >
      {isBusy ? (
        <ActivityIndicator size={20} color={theme.white} />
      ) : (
        <Icon name="send" size={20} color={theme.white} />
      )}
    </Touch>
  )
}

const styles = StyleSheet.create({
  // Five lines, then it scrolls.
  growing: { flex: 1, minWidth: 0, maxHeight: 128, marginVertical: 5, overflow: 'hidden' },
  text: {
    ...theme.input,
    paddingVertical: 8,
    paddingHorizontal: 0,
    lineHeight: 24,
  },
  measure: { opacity: 0 },
  field: {
    ...StyleSheet.absoluteFill,
    outlineStyle: 'solid',
    outlineWidth: 0,
    textAlignVertical: 'top',
  },
  button: { margin: 5, padding: 10, borderRadius: 20, backgroundColor: theme.primaryColor },
  idle: { backgroundColor: '#CDD3DF' },
})
