import { useRecord } from '@/hooks/useRecord'
import { getWorkGroupList } from '@/services/schedule/shifts'
import { useDispatch, useSelector } from '@/store'
import { loadShiftTypes } from './useShiftTypes'

/** The department's combinations of shifts. */
export function useCombinations() {
  const dispatch = useDispatch()
  const list = useSelector(({ schedule }) => schedule.workGroupList)
  const hasTypes = useSelector(({ schedule }) => schedule.workTypes.list.length > 0)
  const { record: _, ...loading } = useRecord(
    'combinations',
    async () => {
      // Without the shift types, every combination would look empty, and the user could save it like that.
      if (!hasTypes) await dispatch(loadShiftTypes)
      await dispatch(getWorkGroupList())
    },
    '数据加载失败',
  )
  return { list, ...loading }
}
