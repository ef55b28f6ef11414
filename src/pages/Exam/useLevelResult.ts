import { useRecord } from '@/hooks/useRecord'
import { getAllExamResult } from '@/services/exam/results'
import { useDispatch, useSelector } from '@/store'
import { demandOf, rowsOf } from './levelScores'

/** The assessments of a year, and how many the user's level requires. */
export function useLevelResult(id: string) {
  const dispatch = useDispatch()
  const { hospital, level } = useSelector(({ auth }) => auth.userInfo)
  const { record, ...loading } = useRecord(
    `${id}${hospital}`,
    () => dispatch(getAllExamResult({ id, hospital })),
    '考核数据加载失败',
  )
  const result = record && {
    rows: rowsOf(record),
    demand: demandOf(record, level),
    hasStandard: !!level && !!record.standard[level],
  }
  return { ...loading, result }
}
