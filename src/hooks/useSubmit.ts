import { useEffect, useRef, useState } from 'react'
import { session } from '@/api/session'
import { showFailure, toast } from '@/components/Toast/toasts'
import { eventBus } from '@/utils/eventBus'
import { useStableCallback } from './useStableCallback'

/**
 * Runs a `task` that changes something on the server, once however often the button is pressed.
 *
 *     const { submit, isBusy } = useSubmit(async () => {
 *       await dispatch(joinMeet(id))
 *       toast.show('报名成功')
 *     }, '报名失败')
 *
 * The button is busy as long as the task runs, so a question comes first:
 *
 *     if (await ask({ info: '确定取消报名？' })) submit()
 *
 * The user is told about a failure, and `submit` resolves to whether the task has succeeded.
 *
 * The page may be closed before the response arrives, and `isClosed()` returns whether it is. A page below
 * another one isn't closed. After a success, the page that is shown by then loads again, because it may have
 * loaded before the change.
 *
 * If several buttons share one `submit`, `busyWith` holds the arguments of the running call. They show which
 * button is busy:
 *
 *     <Button loading={busyWith?.[0] === 'Y'} disabled={isBusy} onPress={() => submit('Y')} />
 *
 * A form that shows failures itself passes `setMessage`. The text stays until the next response, so that the
 * button doesn't move while the user presses it again. Once the form is closed, a toast shows the failure:
 *
 *     const [message, setMessage] = useState('')
 *     const { submit } = useSubmit(save, '保存失败', setMessage)
 *     … <MessageBar msg={message} />
 */
export function useSubmit<Args extends unknown[]>(
  task: (...args: Args) => Promise<unknown>,
  failureText: string,
  setMessage?: (text: string) => void,
) {
  const isRunning = useRef(false)
  const isClosed = useRef(false)
  const [busyWith, setBusyWith] = useState<Args>()

  useEffect(() => {
    isClosed.current = false
    return () => {
      isClosed.current = true
    }
  }, [])

  const submit = useStableCallback(async (...args: Args): Promise<boolean> => {
    if (isRunning.current) return false
    isRunning.current = true
    setBusyWith(args)
    try {
      await task(...args)
      setMessage?.('')
      if (isClosed.current) eventBus.emit('@outdated')
      return true
    } catch (failure) {
      setMessage?.('')
      // The form is closed, and the login prompt doesn't say what has failed. So a toast does.
      if (isClosed.current && session.isOverdue) toast.show(failureText)
      else showFailure(failure, failureText, isClosed.current ? undefined : setMessage)
      return false
    } finally {
      isRunning.current = false
      setBusyWith(undefined)
    }
  })

  return {
    submit,
    isBusy: !!busyWith,
    busyWith,
    isClosed: useStableCallback(() => isClosed.current),
  }
}
