/*
 * Lists the user's question banks that match the search text, and marks those with practice
 * records. The banks and the records load separately and are joined while the rows render.
 */
import { PagedList } from '@/components/PagedList'
import { usePagedList } from '@/hooks/usePagedList'
import { useRecord } from '@/hooks/useRecord'
import { getIsMadeInfoByMongo, getMyQuestion } from '@/services/exam/banks'
import { useDispatch } from '@/store'
import { QuestionListCard } from '../components/QuestionListCard'

export function MyBankList({ param }: { param: string }) {
  const dispatch = useDispatch()
  const list = usePagedList({ param }, (query) => dispatch(getMyQuestion(query)), {
    isVolatile: true,
  })
  // The list works without these records, so the user isn't told if they fail to load.
  const { record: practised = [] } = useRecord('practised', () => dispatch(getIsMadeInfoByMongo()))

  // A bank is matched to its records by `questionTag`. Until the records arrive `practised` is
  // empty, so the banks appear at once, without the mark.
  return (
    <PagedList
      list={list}
      renderRow={(bank) => (
        <QuestionListCard
          bank={bank}
          keyword={param}
          isShowRecord={practised.some(({ questionTag }) => questionTag === bank.questionTag)}
        />
      )}
    />
  )
}
