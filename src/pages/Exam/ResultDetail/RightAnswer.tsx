/*
 * Prints the right answer as text, in green if the question was answered correctly and in red
 * otherwise.
 */
import { StyleSheet, Text } from 'react-native'
import { theme } from '@/components/theme'
import { BLANKS, ESSAY, type QuestionItem } from '../questions'

/** The right answer, and the user's own if she has chosen it from options. */
export function RightAnswer({ question }: { question: QuestionItem }) {
  const { type, rightAnswer = '', answer, status } = question
  const ownAnswer = type === ESSAY || type === BLANKS ? '' : `，您的答案：${answer || '未完成'}`
  // Blanks get a line each: "a,b" becomes a line break, "a", another break and "b".
  const right = type === BLANKS ? `\n${rightAnswer.replaceAll(',', '\n')}` : rightAnswer
  return (
    <Text style={[styles.text, status === 'RIGHT' && styles.right]}>
      正确答案：{right}
      {ownAnswer}
    </Text>
  )
}

const styles = StyleSheet.create({
  text: { ...theme.text.normal, color: theme.red },
  right: { color: '#32C074' },
})
