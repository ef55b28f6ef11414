import { useEffect, useState } from 'react'
import { asFailure, type Failure } from '@/api/failure'
import { isFailureShown } from '@/components/shownFailures'
import { showFailure } from '@/components/Toast/toasts'
import { useLatestRequest } from './useLatestRequest'
import { useLoginChanges } from './useLoginChanges'
import { useStableCallback } from './useStableCallback'
import { useUpToDate } from './useUpToDate'

type LoadState<Value> = {
  name?: string | number
  record?: Value
  isLoading: boolean
  failure?: Failure
}

/**
 * Loads one record each time its screen is shown, and after a sign-in.
 *
 *     const { record: meet, ...loading } = useRecord(
 *       id,
 *       () => dispatch(getMeetInfo(id)),
 *       '会议加载失败',
 *     )
 *     if (!meet) return <Notice {...loading} gone="会议不存在" />
 *
 * `name` identifies the record. When it changes, the previous record disappears at once. While the same
 * record loads again, it stays, and `load` receives it.
 *
 * A failure is shown by the `Notice` in place of the record, or in a toast if the page has none. Without
 * a `failureText` there is no toast, for records that the page can do without.
 */
export function useRecord<Value>(
  name: string | number | undefined,
  load: (shown?: Value) => Promise<Value>,
  failureText?: string,
) {
  const [state, setState] = useState<LoadState<Value>>({ isLoading: true })
  const { begin } = useLatestRequest()
  const current: LoadState<Value> = state.name === name ? state : { isLoading: true }

  const reload = useStableCallback(async () => {
    const isLatest = begin()
    const { record } = current
    setState({ name, record, isLoading: true })
    try {
      const loaded = await load(record)
      if (isLatest()) setState({ name, record: loaded, isLoading: false })
    } catch (reason) {
      const failure = asFailure(reason, failureText)
      if (isLatest()) setState({ name, record, isLoading: false, failure })
    }
  })

  const { failure } = current
  useEffect(() => {
    if (!failure || !failureText) return
    // A sheet renders its `Notice` a moment later than the page that opens it.
    const timer = setTimeout(() => {
      if (!isFailureShown(failure)) showFailure(failure, failureText)
    })
    return () => clearTimeout(timer)
  }, [failure, failureText])

  /** Shows the record as the user has changed it, and ignores a response that may lack the change. */
  const change = useStableCallback((changed: Value) => {
    begin()
    setState({ name, record: changed, isLoading: false })
  })

  const login = useLoginChanges({
    onSignOut() {
      begin()
      // Shown as loading, because the page will close, or load again for the next user.
      setState({ isLoading: true })
    },
  })

  useUpToDate(reload, name, login)

  return { ...current, reload, change }
}
