import { useRecord } from '@/hooks/useRecord'
import { getUserResume, type Resume } from '@/services/recruit'
import { useDispatch } from '@/store'

/** Her resume as the server has it; an empty one before she has written any. */
export function useResume() {
  const dispatch = useDispatch()
  return useRecord('own', async (): Promise<Resume> => (await dispatch(getUserResume())) ?? {})
}
