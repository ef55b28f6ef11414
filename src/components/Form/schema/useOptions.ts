import { useEffect, useRef, useState } from 'react'
import { useLogin } from '@/hooks/useLogin'
import { useStableCallback } from '@/hooks/useStableCallback'
import { getFormData } from '@/services/common'
import type { FormItem, OptionSource } from '@/services/formRecord'
import { useDispatch } from '@/store'
import { asksForDivision, type Options, optionsAtHand, toOptions } from './options'

/**
 * The options of an item: at once, or as soon as the server has sent them. Where that fails, `load`
 * asks again, and so does a sign-in.
 */
export function useOptions(item: FormItem) {
  const dispatch = useDispatch()
  const [loaded, setLoaded] = useState<Options>()
  const [hasFailed, setFailed] = useState(false)
  const underWay = useRef<Promise<Options>>(undefined)
  const source = typeof item.action === 'object' && !asksForDivision(item) ? item.action : undefined
  const options = optionsAtHand(item) ?? (source ? loaded : [])

  const ask = async (source: OptionSource) => {
    setFailed(false)
    try {
      const answer = toOptions(await dispatch(getFormData(source)), source)
      setLoaded(answer)
      return answer
    } catch (failure) {
      setFailed(true)
      throw failure
    }
  }

  const load = useStableCallback(async (): Promise<Options> => {
    if (options || !source) return options ?? []
    const asked = underWay.current ?? ask(source).finally(() => (underWay.current = undefined))
    underWay.current = asked
    return asked
  })

  /** The field itself says that its options are missing. */
  const loadQuietly = useStableCallback(() => void load().catch(() => {}))
  useEffect(loadQuietly, [loadQuietly])
  useLogin({ onSignIn: loadQuietly, onSignOut() {} })

  return { options, hasFailed, load }
}
