import { useSelector } from '@/store'

/** The group whose shift types are planned, wished for and combined. */
export const useGroupInUse = () =>
  useSelector(({ schedule }) => schedule.groups.find(({ isDefault }) => isDefault))
