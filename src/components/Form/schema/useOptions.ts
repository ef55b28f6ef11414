import { useEffect, useRef, useState } from 'react'
import { isUnanswered } from '@/api/failure'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { usePolling } from '@/hooks/usePolling'
import { useStableCallback } from '@/hooks/useStableCallback'
import { getFormData } from '@/services/common'
import type { FormItem, OptionSource } from '@/services/formRecord'
import { useDispatch } from '@/store'
import { asksForDivision, localOptions, type Options, toOptions } from './options'

/**
 * Returns the options of an item, or undefined until the server has sent them. After a failure, `load` and a
 * sign-in request them again.
 */
export function useOptions(item: FormItem) {
  const dispatch = useDispatch()
  const [loaded, setLoaded] = useState<Options>()
  const [failure, setFailure] = useState<unknown>()
  const pending = useRef<Promise<Options>>(undefined)
  const source = typeof item.action === 'object' && !asksForDivision(item) ? item.action : undefined
  const options = localOptions(item) ?? (source ? loaded : [])

  const request = async (source: OptionSource) => {
    const answer = toOptions(await dispatch(getFormData(source)), source)
    setFailure(undefined)
    setLoaded(answer)
    return answer
  }

  const load = useStableCallback(async (): Promise<Options> => {
    if (options || !source) return options ?? []
    setFailure(undefined)
    const promise = pending.current ?? request(source).finally(() => (pending.current = undefined))
    pending.current = promise
    promise.catch(setFailure)
    return promise
  })

  /** No message is needed after a failure: the field shows that its options are missing. */
  const loadQuietly = useStableCallback(() => void load().catch(() => {}))
  useEffect(loadQuietly, [loadQuietly])
  useLoginChanges({ onSignIn: loadQuietly, onSignOut() {} })
  usePolling(!!failure && isUnanswered(failure), async () => {
    if (source) await request(source).catch((reason) => isUnanswered(reason) || setFailure(reason))
  })

  return { options, hasFailed: !!failure, load }
}
