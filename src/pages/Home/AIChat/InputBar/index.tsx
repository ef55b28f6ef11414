import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { SendBar } from '@/components/SendBar'
import { SendField } from '@/components/SendField'
import { theme } from '@/components/theme'
import type { Message } from '@/hooks/useMessage'
import { sentenceRecognizer } from '@/platform/recognizer'
import { useShared } from '@/utils/shared'
import type { useSpokenQuestion } from '../useSpokenQuestion'
import { HoldToTalk } from './HoldToTalk'

type InputBarProps = {
  question: Message
  spoken: ReturnType<typeof useSpokenQuestion>
  /** Absent while there is nothing to clear. */
  onClear?: () => void
  /** Absent if the user can't call the assistant. */
  onCall?: () => void
}

/** Takes spoken and typed questions. Without speech recognition, a build takes only typed ones. */
export function InputBar({ question, spoken, onClear, onCall }: InputBarProps) {
  const [isVoice, setVoice] = useState(!!sentenceRecognizer)
  const isTyped = useShared(question.draft, (text) => !!text)

  return (
    // Keeps clear of the raised button in the tab bar below.
    <SendBar insets={{ bottom: 26 }}>
      <IconButton
        icon="trash"
        label="清空对话"
        {...button}
        style={[styles.button, styles.first]}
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
            // Coloured while the text field holds an unsent question.
            color={isTyped ? theme.primaryColor : button.color}
            onPress={() => setVoice(false)}
          />
          {onCall && <IconButton icon="phone" label="语音聊天" {...button} onPress={onCall} />}
        </>
      ) : (
        <SendField
          message={question}
          label="问题"
          idle={
            sentenceRecognizer && (
              <IconButton
                icon="microphone"
                label="语音提问"
                {...button}
                onPress={() => setVoice(true)}
              />
            )
          }
        />
      )}
    </SendBar>
  )
}

const styles = StyleSheet.create({
  button: { margin: 0, padding: 13 },
  // Makes up for the bar's padding, which is for text. The icon button has its own.
  first: { marginLeft: -11 },
})

const button = { size: 24, color: theme.slate, style: styles.button }
