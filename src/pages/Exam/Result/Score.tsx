/*
 * Renders the mark of a finished paper as one line of text: a plain number, or a sum ending in the
 * total.
 */
import { StyleSheet, Text } from 'react-native'
import { theme } from '@/components/theme'
import type { PaperResult } from '@/services/exam/types'
import { safeAdd } from '@/utils/numberUtil'

/** The score. The points for essays are added once an examiner has marked them. */
export function Score({ result }: { result: PaperResult }) {
  const { finalScore, shortAnswerQuestionScore, hasShortAnswerQuestion, isShortAnswerScore } =
    result
  // Only undefined hides the line, so a score of 0 still shows.
  if (finalScore === undefined) return null
  // With both flags 'Y', 80 points and 15 for essays read "80 + 15 = 95分".
  const hasEssays = hasShortAnswerQuestion === 'Y' && isShortAnswerScore === 'Y'
  return (
    <Text style={styles.score}>
      {finalScore}
      {hasEssays &&
        ` + ${shortAnswerQuestionScore} = ${safeAdd(shortAnswerQuestionScore, finalScore)}`}
      <Text style={styles.unit}>分</Text>
    </Text>
  )
}

const styles = StyleSheet.create({
  score: { ...theme.text.huge, color: theme.primaryColor, fontWeight: 'bold' },
  unit: theme.text.normal,
})
