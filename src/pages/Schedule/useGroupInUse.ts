import type { Thunk } from '@/services/request'
import type { State } from '@/services/slices'
import { useSelector } from '@/store'
import { PARTS } from './useMissing'

const groupInUse = ({ schedule }: State) => schedule.groups.find(({ isDefault }) => isDefault)

/** Plans, wishes and combinations use the shift types of this group only. */
export const useGroupInUse = () => useSelector(groupInUse)

export const loadGroupInUse: Thunk<Promise<ReturnType<typeof groupInUse>>> = async (
  dispatch,
  getState,
) => {
  await dispatch(PARTS.groups.load)
  return groupInUse(getState())
}
