/*
 * Loads a year's assessments for the user's hospital once the user is known, and turns them into
 * rows and a demand. Until then, the loading state is that of the user.
 */
import { useKnownUser } from '@/hooks/useKnownUser'
import { useRecord } from '@/hooks/useRecord'
import { getAllExamResult } from '@/services/exam/results'
import { useDispatch, useSelector } from '@/store'
import { demandOf, rowsOf } from './levelScores'

/** The assessments of a year, and how many the user's level requires. */
export function useLevelResult(id: string) {
  const dispatch = useDispatch()
  const { hospital, level } = useSelector(({ auth }) => auth.userInfo)
  const { isKnown, ...userLoading } = useKnownUser()
  const { record, ...loading } = useRecord(
    isKnown ? `${id}${hospital}` : '',
    async () => (isKnown ? dispatch(getAllExamResult({ id, hospital })) : undefined),
    '考核数据加载失败',
  )
  if (!isKnown) return { ...userLoading, result: undefined }
  // `demandOf` gives zeros for an unknown level too, so `hasStandard` tells that apart from a
  // level that requires nothing.
  const result = record && {
    rows: rowsOf(record),
    demand: demandOf(record, level),
    hasStandard: !!level && !!record.standard[level],
  }
  return { ...loading, result }
}
