import type { RequestConfig } from '@/api/client'
import { useRecord } from '@/hooks/useRecord'
import { getUserResume, type Resume } from '@/services/recruit'
import { useDispatch } from '@/store'

/** The user's resume. It is empty until she has written one. */
export function useResume(cfg?: RequestConfig) {
  const dispatch = useDispatch()
  return useRecord('own', async (): Promise<Resume> => (await dispatch(getUserResume(cfg))) ?? {})
}
