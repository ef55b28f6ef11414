import { useEffect, useState } from 'react'
import { asFailure, type Failure } from '@/api/failure'
import { isFailureShown } from '@/components/shownFailures'
import { showFailure } from '@/components/Toast/toasts'
import { useLatestRequest } from './useLatestRequest'
import { useLogin } from './useLogin'
import { useStableCallback } from './useStableCallback'
import { useUpToDate } from './useUpToDate'

type Answer<Value> = {
  name?: string | number
  record?: Value
  isLoading: boolean
  failure?: Failure
}

/**
 * Loads one record: when its screen is shown, each time the screen comes back, and after a sign-in.
 *
 *     const { record: meet, ...loading } = useRecord(
 *       id,
 *       () => dispatch(getMeetInfo(id)),
 *       '会议加载失败',
 *     )
 *     if (!meet) return <Notice {...loading} gone="会议不存在" />
 *
 * `record` is the one that `name` names, never the one shown before. While it loads again, it stays, and
 * `load` gets it.
 * A toast tells of a failure that no `Notice` says in the record's place. Without a text it is not
 * told: for what the page does without.
 */
export function useRecord<Value>(
  name: string | number | undefined,
  load: (shown?: Value) => Promise<Value>,
  failureText?: string,
) {
  const [answer, setAnswer] = useState<Answer<Value>>({ isLoading: true })
  const { begin } = useLatestRequest()
  const current: Answer<Value> = answer.name === name ? answer : { isLoading: true }

  const reload = useStableCallback(async () => {
    const isAwaited = begin()
    const { record } = current
    setAnswer({ name, record, isLoading: true })
    try {
      const loaded = await load(record)
      if (isAwaited()) setAnswer({ name, record: loaded, isLoading: false })
    } catch (reason) {
      const failure = asFailure(reason, failureText)
      if (isAwaited()) setAnswer({ name, record, isLoading: false, failure })
    }
  })

  const { failure } = current
  useEffect(() => {
    if (!failure || !failureText) return
    // A sheet draws its notice a moment later than the page that opens it.
    const timer = setTimeout(() => {
      if (!isFailureShown(failure)) showFailure(failure, failureText)
    })
    return () => clearTimeout(timer)
  }, [failure, failureText])

  /** Shows what the user has just changed. An answer that is under way doesn't know of it yet. */
  const change = useStableCallback((changed: Value) => {
    begin()
    setAnswer({ name, record: changed, isLoading: false })
  })

  const login = useLogin({
    onSignOut() {
      begin()
      // The page is about to be left, or to be loaded for whoever has signed in.
      setAnswer({ isLoading: true })
    },
  })

  useUpToDate(reload, name, login)

  return { ...current, reload, change }
}
