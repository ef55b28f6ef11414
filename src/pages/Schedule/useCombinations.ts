import { useRecord } from '@/hooks/useRecord'
import { getWorkGroupList } from '@/services/schedule/shifts'
import { useDispatch, useSelector } from '@/store'

/** The department's combinations; none before they have loaded. */
export function useCombinations() {
  const dispatch = useDispatch()
  const list = useSelector(({ schedule }) => schedule.workGroupList)
  const { record: _, ...loading } = useRecord(
    'combinations',
    () => dispatch(getWorkGroupList()),
    '数据加载失败',
  )
  return { list, ...loading }
}
