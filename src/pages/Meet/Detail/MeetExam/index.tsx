/*
 * Shows an assessment's name and remark, the attempts made so far, and a start button while
 * attempts remain. The parent supplies the result, the scores element and both callbacks; nothing
 * is loaded or stored here. One flag from the paper, showScore, governs both the scores and the
 * way into an attempt's details.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Button } from '@/components/Button'
import { Empty } from '@/components/Empty'
import { InfoRow } from '@/components/InfoRow'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import type { MeetExamResult, PaperAttempt } from '@/services/exam/types'

type MeetExamProps = {
  result: MeetExamResult
  /** Shown if the organiser has published them. */
  scores: ReactNode
  /**
   * Called without arguments, whereas onOpen receives the id of the attempt whose details were
   * pressed.
   */
  onStart: () => void
  onOpen: (answerId: string) => void
}

/** The user's attempts at an assessment, with a button for the next one if any are left. */
export function MeetExam({ result, scores, onStart, onOpen }: MeetExamProps) {
  const { height } = useWindowDimensions()
  const { testPaperInfo, testPaperResultList: attempts = [], testCount = 0 } = result
  // If testPaperInfo is missing, the name stays blank, the remark reads 无, and the scores remain
  // hidden.
  const { paperName, paperContent, showScore } = testPaperInfo ?? {}
  const isOpen = showScore === 'Y'
  // With a testCount of 3 and two attempts, the button offers 1 more. A missing testCount counts
  // as 0, so no button appears.
  const left = testCount - attempts.length
  return (
    <ScrollView style={{ maxHeight: height * 0.75 }} contentContainerStyle={styles.content}>
      {isOpen && scores}
      <Text style={styles.name}>{paperName}</Text>
      <InfoRow label="考试备注" value={paperContent?.replaceAll('index', ' ') || '无'} />
      {attempts.map((attempt) => (
        <Attempt key={attempt.id} attempt={attempt} onPress={isOpen ? onOpen : undefined} />
      ))}
      {!attempts.length && <Empty />}
      {left > 0 && <Button type="primary" label={`去考核(剩余${left}次)`} onPress={onStart} />}
    </ScrollView>
  )
}

/**
 * Leaving out onPress removes the details link, which is how unpublished results stay closed.
 */
type AttemptProps = { attempt: PaperAttempt; onPress?: (id: string) => void }

/**
 * Only an undefined finalScore becomes a dash; a score of 0 is shown as 0分. The total score stays
 * visible even when showScore isn't 'Y'.
 */
const Attempt = ({ attempt: { id, fillDate, finalScore }, onPress }: AttemptProps) => (
  <View style={styles.attempt}>
    <View style={styles.facts}>
      <InfoRow isSmall label="考试时间" value={fillDate} />
      <InfoRow
        isSmall
        label="考试得分"
        value={finalScore === undefined ? '—' : `${finalScore}分`}
      />
    </View>
    {onPress && <TextButton type="primary" hasArrow text="详情" onPress={() => onPress(id)} />}
  </View>
)

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
  name: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  attempt: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  facts: { flex: 1, gap: 4 },
})
