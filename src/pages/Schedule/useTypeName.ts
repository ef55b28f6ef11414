import { useSelector } from '@/store'

export function useTypeName() {
  const types = useSelector(({ schedule }) => schedule.workTypes.obj)
  return (id: number) => types[id]?.name
}
