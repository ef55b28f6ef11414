import { useEffect, useState } from 'react'
import { asFailure, type Failure, isUnanswered } from '@/api/failure'
import { isFailureShown } from '@/components/shownFailures'
import { showFailure } from '@/components/Toast/toasts'
import { useLatestRequest } from './useLatestRequest'
import { useLoginChanges } from './useLoginChanges'
import { usePolling } from './usePolling'
import { useStableCallback } from './useStableCallback'
import { useUpToDate } from './useUpToDate'

type LoadState<Value> = {
  name?: string | number
  record?: Value
  isLoading: boolean
  /** Why the last request has failed. Stays while the next one is on its way, as does what the page shows of it. */
  failure?: Failure
  /** The user has already been told of an earlier failure, so no toast shows this one. */
  isQuiet?: boolean
}

type Options = {
  /**
   * For a `load` that changes something on the server, such as one that starts an exam: only the user repeats
   * it. Also for the user's own record, which `useLostUser` asks for.
   */
  asksOnce?: boolean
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
 *
 * If the network has lost the response, the record is asked for again and again while the page is in view.
 * Nothing on the page shows this before the server answers.
 */
export function useRecord<Value>(
  name: string | number | undefined,
  load: (shown?: Value) => Promise<Value>,
  failureText?: string,
  { asksOnce }: Options = {},
) {
  const [state, setState] = useState<LoadState<Value>>({ isLoading: true })
  const { begin } = useLatestRequest()
  const current: LoadState<Value> = state.name === name ? state : { isLoading: true }

  const ask = useStableCallback(async (isQuiet?: boolean) => {
    const isLatest = begin()
    const { record } = current
    setState({ ...current, name, isLoading: true })
    try {
      const loaded = await load(record)
      if (isLatest()) setState({ name, record: loaded, isLoading: false })
      return loaded
    } catch (reason) {
      const failure = asFailure(reason, failureText)
      if (isLatest()) setState({ name, record, isLoading: false, failure, isQuiet })
      throw failure
    }
  })
  const reload = useStableCallback(async () => {
    await ask().catch(() => {})
  })

  /** Loads again without a spinner: only an answer changes what the page shows. */
  const recheck = useStableCallback(async () => {
    if (current.isLoading) return
    const isLatest = begin()
    await load(current.record).then(
      (record) => isLatest() && setState({ name, record, isLoading: false }),
      (reason) => {
        if (!isLatest()) return
        const failure = asFailure(reason, failureText)
        if (!isUnanswered(reason)) return setState({ ...current, failure, isQuiet: true })
        // `reload` may have been called just before, and its response is ignored by now.
        setState((latest) => (latest.isLoading ? { ...latest, isLoading: false, failure } : latest))
      },
    )
  })

  const { isLoading, failure, isQuiet } = current
  usePolling(!asksOnce && !isLoading && !!failure && isUnanswered(failure), recheck)

  useEffect(() => {
    if (!failure || !failureText || isQuiet) return
    // A sheet renders its `Notice` a moment later than the page that opens it.
    const timer = setTimeout(() => {
      if (!isFailureShown(failure)) showFailure(failure, failureText)
    })
    return () => clearTimeout(timer)
  }, [failure, failureText, isQuiet])

  /** Shows the record as the user has changed it, and ignores a response that may lack the change. */
  const change = useStableCallback((changed: Value) => {
    begin()
    setState({ name, record: changed, isLoading: false })
  })

  /** Resolves with the record, and loads it first if it is missing. For a press that needs it. */
  const find = useStableCallback(async () => current.record ?? ask(true))

  const login = useLoginChanges({
    onSignOut() {
      begin()
      // Shown as loading, because the page will close, or load again for the next user.
      setState({ isLoading: true })
    },
  })

  useUpToDate(reload, name, login)

  return { ...current, reload, recheck, change, find }
}
