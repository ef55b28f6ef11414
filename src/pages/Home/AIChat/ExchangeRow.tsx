/*
 * Shows one exchange as a question bubble and, below it, what has become of the question. The row
 * keeps no state of its own: `answer` and `failure` decide what appears, and as long as both are
 * missing the exchange counts as pending. An answer is drawn as Markdown but copied through
 * `plainText`, whereas a question is copied just as it was asked. Asking again is left to the
 * parent.
 */
import { StyleSheet, Text, View } from 'react-native'
import { copyText } from '@/components/copyText'
import { IconButton } from '@/components/IconButton'
import { useActionSheet } from '@/components/Modal/ActionSheet'
import { TextButton } from '@/components/TextButton'
import { ThinkingDots } from '@/components/ThinkingDots'
import { theme } from '@/components/theme'
import { lang } from '@/i18n'
import { OwnBubble, ToviBubble } from './Bubble'
import { Markdown } from './Markdown'
import { plainText } from './plainText'
import type { Exchange } from './useConversation'

/**
 * `onAskAgain` gets the whole exchange rather than its text, so that the parent can tell apart two
 * exchanges with the same question.
 */
type ExchangeRowProps = { exchange: Exchange; onAskAgain: (exchange: Exchange) => void }

/** A question, and below it the answer, the failure or "思考中". */
export function ExchangeRow({ exchange, onAskAgain }: ExchangeRowProps) {
  // The two fields are tested separately below. An exchange that has both a partial answer and a
  // failure would show both bubbles, and the dots appear when it has neither.
  const { question, answer, failure } = exchange
  const { showActionSheet } = useActionSheet()

  // Both long presses use this. The sheet has a single action, so `onSelect` doesn't need to check
  // which one was chosen. The text is fixed when the sheet opens: a change of the exchange after
  // that doesn't alter what is copied.
  const offerCopy = (text: string) =>
    showActionSheet({ actions: [lang('复制')], onSelect: () => copyText(text) })

  return (
    <View style={styles.row}>
      <OwnBubble onLongPress={() => offerCopy(question)}>{question}</OwnBubble>
      {answer && (
        <ToviBubble onLongPress={() => offerCopy(plainText(answer))}>
          <View style={styles.head}>
            <Text style={[styles.grey, styles.mark]}>（AI生成）</Text>
            <IconButton
              icon="copy"
              label="复制回答"
              size={16}
              color={theme.grey}
              onPress={() => copyText(plainText(answer))}
            />
          </View>
          <Markdown text={answer} />
        </ToviBubble>
      )}
      {failure && (
        <ToviBubble>
          <View style={styles.line}>
            <Text style={styles.text}>{failure}</Text>
            <TextButton
              type="primary"
              text="重新提问"
              style={styles.again}
              onPress={() => onAskAgain(exchange)}
            />
          </View>
        </ToviBubble>
      )}
      {!answer && !failure && (
        <ToviBubble>
          <View style={styles.line}>
            <Text style={styles.grey}>思考中</Text>
            <ThinkingDots />
          </View>
        </ToviBubble>
      )}
    </View>
  )
}

/**
 * `text` and `again` share one text style, so that the failure and the button beside it match.
 */
const styles = StyleSheet.create({
  row: { gap: 12, marginBottom: 16 },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', height: 24 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { ...theme.text.large, color: theme.black },
  grey: { ...theme.text.normal, color: theme.slate },
  // Makes up for the blank left half of the character "（".
  mark: { marginLeft: -7 },
  again: theme.text.large,
})
