/*
 * Stands in for Scores while no overview is present. The polling condition `!overview` turns false
 * as soon as load delivers one, and the message gives way to the scores.
 */
import { useState } from 'react'
import { Message } from '@/components/Notice'
import { usePolling } from '@/hooks/usePolling'
import type { AssessmentOverview } from '@/services/exam/types'
import { Scores } from './Scores'

/** Loads the scores again until they arrive. */
export function LostScores({ load }: { load: () => Promise<AssessmentOverview> }) {
  const [overview, setOverview] = useState<AssessmentOverview>()
  usePolling(!overview, async () => setOverview(await load()))

  return overview ? (
    <Scores overview={overview} />
  ) : (
    <Message isSmall text="成绩加载失败，正在重试" />
  )
}
