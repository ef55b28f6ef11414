import { useSelector } from '@/store'

/** Plans, wishes and combinations use the shift types of this group only. */
export const useGroupInUse = () =>
  useSelector(({ schedule }) => schedule.groups.find(({ isDefault }) => isDefault))
