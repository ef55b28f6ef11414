import { useSelector } from '@/store'

/** Returns a function that names a shift type: "--" until the types are known, undefined for a deleted one. */
export function useTypeName() {
  const { list, obj } = useSelector(({ schedule }) => schedule.workTypes)
  return (id: number) => obj[id]?.name ?? (list.length ? undefined : '--')
}
