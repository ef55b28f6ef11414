/*
 * Explains a question below its answer, in a panel whose content depends on the question's type.
 */
import { StyleSheet, Text, View } from 'react-native'
import { DashedLine } from '@/components/DashedLine'
import { theme } from '@/components/theme'
import { BLANKS, ESSAY, type QuestionItem } from '../questions'

export function AnswerAnalysis({ question }: { question: QuestionItem }) {
  const { type, status, rightAnswer, answer, analysis } = question
  // Essays leave early: they get a reference answer only, with no verdict on the user's text and
  // no analysis.
  if (type === ESSAY) {
    return (
      <View style={styles.panel}>
        <Text style={styles.text}>参考答案：{rightAnswer || '略'}</Text>
      </View>
    )
  }
  // Blanks show the right answer and the analysis but not the user's own texts. For the other
  // types the own answer is green only if the status is RIGHT; a missing one reads 未完成 in red.
  return (
    <View style={styles.panel}>
      <Text style={styles.text}>
        正确答案：<Text style={styles.right}>{rightAnswer}</Text>
      </Text>
      {type !== BLANKS && (
        <Text style={styles.text}>
          您的答案：
          <Text style={status === 'RIGHT' ? styles.right : styles.wrong}>{answer || '未完成'}</Text>
        </Text>
      )}
      <DashedLine />
      <Text style={styles.text}>答案解析：{analysis || '略'}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  text: { ...theme.text.normal, color: theme.black },
  right: { color: '#32C074' },
  wrong: { color: '#F36B56' },
})
