import { useSelector } from '@/store'

/** Names the department's shift types by their ids. */
export function useTypeName() {
  const types = useSelector(({ schedule }) => schedule.workTypes.obj)
  return (id: number) => types[id]?.name
}
