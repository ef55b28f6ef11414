import { useEffect, useState } from 'react'
import { Message } from '@/components/Notice'
import type { AssessmentOverview } from '@/services/exam/types'
import { repeat } from '@/utils/repeat'
import { Scores } from './Scores'

/** Loads the scores again until they arrive. `useRecord` can't do that: a popup lies outside of the pages. */
export function LostScores({ load }: { load: () => Promise<AssessmentOverview> }) {
  const [overview, setOverview] = useState<AssessmentOverview>()

  useEffect(() => {
    const stop = repeat(async () => {
      setOverview(await load())
      stop()
    })
    return stop
  }, [load])

  return overview ? (
    <Scores overview={overview} />
  ) : (
    <Message isSmall text="成绩加载失败，正在重试" />
  )
}
