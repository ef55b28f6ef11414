/*
 * Lists the mock papers that match a search text, and offers in each row the actions that the
 * paper's status permits. `usePagedList` gets the pages from `getExamList`. The start button hands
 * the paper to `useStartPaper`, while the results button keeps it in the state, which opens
 * `MockRecord` until that is closed.
 */
import { useState } from 'react'
import { Button } from '@/components/Button'
import { PagedList } from '@/components/PagedList'
import { usePagedList } from '@/hooks/usePagedList'
import { getExamList } from '@/services/exam/papers'
import type { PaperItem } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { PaperLongCard } from '../components/PaperLongCard'
import { useStartPaper } from '../useStartPaper'
import { MockRecord } from './MockRecord'

type ExamListProps = {
  param: string
  /** The paper that the user has just taken. */
  takenId?: string
}

export function ExamList({ param, takenId }: ExamListProps) {
  const dispatch = useDispatch()
  const start = useStartPaper('MOCK')
  const [shown, setShown] = useState<PaperItem>()
  const list = usePagedList(
    { param },
    (query) => dispatch(getExamList({ ...query, testPaperType: 'mock' })),
    { isVolatile: true },
  )

  return (
    <>
      <PagedList
        list={list}
        renderRow={(row) => {
          // Until the list has reloaded, its row doesn't say yet that the paper was taken.
          const paper = list.isLoading && row.id === takenId ? { ...row, paperStatus: '1' } : row
          // Status '1' permits both buttons, '3' only the start button, and other statuses
          // neither. A taken paper whose `showScore` is 'N' can still be started again, but
          // doesn't offer its results.
          const isTaken = paper.paperStatus === '1'
          return (
            <PaperLongCard paper={paper} keyword={param}>
              {isTaken && paper.showScore !== 'N' && (
                <Button size="mini" label="往期结果" onPress={() => setShown(paper)} />
              )}
              {(isTaken || paper.paperStatus === '3') && (
                <Button type="primary" size="mini" label="开始考试" onPress={() => start(paper)} />
              )}
            </PaperLongCard>
          )
        }}
      />
      {shown && <MockRecord paper={shown} onClose={() => setShown(undefined)} />}
    </>
  )
}
