import { useEffect } from 'react'
import { isUserLost } from '@/services/auth'
import { useSelector } from '@/store'
import { useRecord } from './useRecord'

/**
 * Like `useRecord`, for a `load` that asks the server who the user is. If the network has lost the answer about a user
 * who is signed in, `useLostUser` asks again, and this loads as soon as that has succeeded.
 */
export function useOwnRecord<Value>(
  name: string,
  load: () => Promise<Value>,
  failureText?: string,
) {
  const isLost = useSelector(isUserLost)
  const { recheck, ...loading } = useRecord(name, load, failureText, { asksOnce: isLost })
  useEffect(() => {
    if (!isLost) recheck()
  }, [isLost, recheck])
  return loading
}
