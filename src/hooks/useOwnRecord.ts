import { useEffect } from 'react'
import { useSelector } from '@/store'
import { useRecord } from './useRecord'

/**
 * Like `useRecord`, for a `load` that asks the server who the user is. If the network has lost the answer,
 * `useLostUser` asks again, and this loads as soon as that has succeeded.
 */
export function useOwnRecord<Value>(
  name: string,
  load: () => Promise<Value>,
  failureText?: string,
) {
  const isLost = useSelector(({ auth }) => !!auth.isUserLost)
  const { recheck, ...loading } = useRecord(name, load, failureText, { asksOnce: true })
  useEffect(() => {
    if (!isLost) recheck()
  }, [isLost, recheck])
  return loading
}
