import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, Text, TextInput, View } from 'react-native'
import type { Message } from '@/hooks/useMessage'
import { useShared } from '@/utils/shared'
import { Icon } from './Icon'
import { Touch } from './Touch'
import { theme } from './theme'

export const SEND_PROMPT = '说点什么...'

type SendFieldProps = {
  message: Message
  /** Read by screen readers. */
  label: string
  autoFocus?: boolean
  /** Shown in place of the send button while the field is empty. */
  idle?: ReactNode
}

/** A text field that grows with its text. The button and the return key send it. Used in a `SendBar`. */
export function SendField({ message, label, autoFocus, idle }: SendFieldProps) {
  const { draft, isBusy, send } = message
  const text = useShared(draft)
  return (
    <>
      <View style={styles.growing}>
        {/* This hidden copy of the text gives the field its height: not every browser lets a field grow. */}
        <Text aria-hidden style={[styles.text, styles.measure]}>{`${text}\u200b`}</Text>
        <TextInput
          aria-label={label}
          placeholder={SEND_PROMPT}
          placeholderTextColor={theme.hint}
          multiline
          returnKeyType="send"
          // The return key sends: phones read `submitBehavior`, and browsers `blurOnSubmit`.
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
  // Five lines; longer texts scroll.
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
