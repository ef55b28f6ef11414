import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { asFailure, type Failure } from '@/api/failure'
import { isDrawn } from '@/components/drawnFailures'
import { showFailure } from '@/components/Toast/toasts'
import { eventBus } from '@/utils/eventBus'
import { useLogin } from './useLogin'
import { useStable } from './useStable'
import { useTurns } from './useTurns'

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
 * `record` is the one that `name` names, never the one shown before. While it loads again, it stays.
 * A toast tells of a failure that no `Notice` says in the record's place. Without a text it is not
 * told: for what the page does without.
 */
export function useRecord<Value>(
  name: string | number | undefined,
  load: () => Promise<Value>,
  failureText?: string,
) {
  // The compiler would drop the name and the login from what makes the effect below run again.
  'use no memo'

  const [answer, setAnswer] = useState<Answer<Value>>({ isLoading: true })
  const { begin } = useTurns()
  const current: Answer<Value> = answer.name === name ? answer : { isLoading: true }

  const reload = useStable(async () => {
    const isAwaited = begin()
    const { record } = current
    setAnswer({ name, record, isLoading: true })
    try {
      const loaded = await load()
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
      if (!isDrawn(failure)) showFailure(failure, failureText)
    })
    return () => clearTimeout(timer)
  }, [failure, failureText])

  /** Shows what the user has just changed. An answer that is under way doesn't know of it yet. */
  const change = useStable((changed: Value) => {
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

  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another name or login is another record.
    useCallback(() => {
      reload()
      return eventBus.on('@outdated', reload)
    }, [name, login, reload]),
  )

  return { ...current, reload, change }
}
