/*
 * Lists the questions that the user has bookmarked or answered wrongly, and opens one of them in a
 * sheet above the list. Deleting a row removes it from the loaded list, while a bookmark changed
 * in the sheet refreshes the list.
 */
import { useState } from 'react'
import { PagedList } from '@/components/PagedList'
import { usePagedList } from '@/hooks/usePagedList'
import { getQuestionErroOrCollect } from '@/services/exam/collected'
import { useDispatch } from '@/store'
import { MyQuestionCard } from './MyQuestionCard'
import { OneQuestionCard } from './OneQuestionCard'

type KeptQuestionsProps = {
  /** 1: questions that the user has collected. 2: questions that she has answered wrongly. */
  useType: 1 | 2
  /**
   * The search text, used both to query the list and to highlight matches in the cards.
   */
  param: string
}

export function KeptQuestions({ useType, param }: KeptQuestionsProps) {
  const dispatch = useDispatch()
  // The question whose sheet is open, or undefined if none is. Closing the sheet unmounts it, so
  // the next question starts without the previous answer.
  const [shownId, setShownId] = useState<string>()
  const list = usePagedList(
    { useType, param },
    (query) => dispatch(getQuestionErroOrCollect(query)),
    { isVolatile: true },
  )
  return (
    <>
      <PagedList
        list={list}
        renderRow={(question) => (
          <MyQuestionCard
            question={question}
            keyword={param}
            isCollect={useType === 1}
            onDelete={() => list.remove(question)}
            onShow={() => setShownId(question.questionId)}
          />
        )}
      />
      {shownId !== undefined && (
        <OneQuestionCard
          questionId={shownId}
          onCollect={() => list.refresh()}
          onClose={() => setShownId(undefined)}
        />
      )}
    </>
  )
}
