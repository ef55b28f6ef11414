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
  /** Without it she can't call the assistant. */
  onCall?: () => void
}

/** Takes a question by voice or by text; in a build without speech recognition by text alone. */
export function InputBar({ question, spoken, onClear, onCall }: InputBarProps) {
  const [isVoice, setVoice] = useState(!!sentenceRecognizer)
  const isTyped = useShared(question.draft, (text) => !!text)

  return (
    // The raised button of the tab bar reaches up here.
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
            // Something that she has typed waits there.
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
  // The bar leaves room for a text, and an icon brings its own.
  first: { marginLeft: -11 },
})

const button = { size: 24, color: theme.slate, style: styles.button }
