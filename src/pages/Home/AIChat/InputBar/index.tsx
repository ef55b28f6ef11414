import { useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { theme } from '@/components/theme'
import { sentenceRecognizer } from '@/platform/recognizer'
import type { useSpokenQuestion } from '../useSpokenQuestion'
import { HoldToTalk } from './HoldToTalk'

type InputBarProps = {
  draft: string
  onType: (draft: string) => void
  onSend: () => void
  spoken: ReturnType<typeof useSpokenQuestion>
  /** Absent while there is nothing to clear. */
  onClear?: () => void
  /** Without it she can't call the assistant. */
  onCall?: () => void
}

/** Takes a question by voice or by text; in a build without speech recognition by text alone. */
export function InputBar({ draft, onType, onSend, spoken, onClear, onCall }: InputBarProps) {
  const [isVoice, setVoice] = useState(!!sentenceRecognizer)
  const canSend = !!draft.trim()

  return (
    <View style={styles.bar}>
      <IconButton
        icon="trash"
        label="清空对话"
        {...button}
        color={onClear ? button.color : '#CDD3DF'}
        disabled={!onClear}
        onPress={onClear}
      />
      {isVoice ? (
        <>
          <HoldToTalk {...spoken} />
          <IconButton
            icon="keyboard"
            label="打字提问"
            {...button}
            // Something that she has typed waits there.
            color={draft ? theme.primaryColor : button.color}
            onPress={() => setVoice(false)}
          />
          {onCall && <IconButton icon="phone" label="语音聊天" {...button} onPress={onCall} />}
        </>
      ) : (
        <>
          <View style={styles.growing}>
            {/* The height of the text is that of the field: not every browser lets one grow. */}
            <Text aria-hidden style={[styles.text, styles.measure]}>{`${draft}\u200b`}</Text>
            <TextInput
              aria-label="问题"
              placeholder="说点什么..."
              placeholderTextColor={theme.hint}
              multiline
              returnKeyType="send"
              // Phones and browsers have each their own word for a return key that ends the typing.
              submitBehavior="blurAndSubmit"
              blurOnSubmit
              value={draft}
              onChangeText={onType}
              onSubmitEditing={onSend}
              style={[styles.text, styles.field]}
            />
          </View>
          {canSend || !sentenceRecognizer ? (
            <IconButton
              icon="send"
              label="发送"
              size={20}
              color={theme.white}
              disabled={!canSend}
              style={[styles.send, !canSend && styles.idle]}
              onPress={onSend}
            />
          ) : (
            <IconButton
              icon="microphone"
              label="语音提问"
              {...button}
              onPress={() => setVoice(true)}
            />
          )}
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'flex-end',
    marginHorizontal: 15,
    marginTop: 10,
    // The raised button of the tab bar reaches up here.
    marginBottom: 26,
    paddingHorizontal: 5,
    borderRadius: 25,
    backgroundColor: '#F1F4F9',
  },
  button: { margin: 0, padding: 13 },
  growing: { flex: 1, minWidth: 0, maxHeight: 130, overflow: 'hidden' },
  text: {
    paddingVertical: 13,
    paddingHorizontal: 0,
    color: theme.black,
    // Phones zoom into a page whose inputs have smaller letters.
    fontSize: 16,
    lineHeight: 24,
  },
  measure: { opacity: 0 },
  field: {
    ...StyleSheet.absoluteFill,
    outlineStyle: 'solid',
    outlineWidth: 0,
    textAlignVertical: 'top',
  },
  send: { margin: 5, padding: 10, borderRadius: 20, backgroundColor: theme.primaryColor },
  idle: { backgroundColor: '#CDD3DF' },
})

const button = { size: 24, color: theme.slate, style: styles.button }
