import { useEffect, useRef, useState } from 'react'
import { session } from '@/api/session'
import { showFailure, toast } from '@/components/Toast/toasts'
import { eventBus } from '@/utils/eventBus'
import { useStableCallback } from './useStableCallback'

/**
 * Carries out what changes something on the server, once however often the button is pressed.
 *
 *     const { submit, isBusy } = useSubmit(async () => {
 *       await dispatch(joinMeet(id))
 *       toast.show('报名成功')
 *     }, '报名失败')
 *
 * What stands behind the `await` runs only after a success. A failure is told to the user, and what
 * she typed stays. `submit` answers whether it worked. Where she has left meanwhile, the page that she
 * sees then loads again, since it was loaded too early to know of it. `isClosed` says so; a page that
 * lies below another one isn't closed. Of a lapsed login the prompt tells; once she has left, also what
 * failed by it, for no form shows her that.
 *
 * Where several buttons share it, `busyWith` holds what `submit` was called with, and says which of them
 * is at work:
 *
 *     <Button loading={busyWith?.[0] === 'Y'} disabled={isBusy} onPress={() => submit('Y')} />
 *
 * A form that says itself what failed hands over `tell`. The text stays until the next
 * answer, so that the button doesn't move under a second press. Once she has left the form, a toast
 * tells her:
 *
 *     const [message, tell] = useState('')
 *     const { submit } = useSubmit(save, '保存失败', tell)
 *     … <MessageBar msg={message} />
 */
export function useSubmit<Args extends unknown[]>(
  task: (...args: Args) => Promise<unknown>,
  failureText: string,
  tell?: (text: string) => void,
) {
  const isUnderWay = useRef(false)
  const isClosed = useRef(false)
  const [busyWith, setBusyWith] = useState<Args>()

  useEffect(() => {
    isClosed.current = false
    return () => {
      isClosed.current = true
    }
  }, [])

  const submit = useStableCallback(async (...args: Args): Promise<boolean> => {
    if (isUnderWay.current) return false
    isUnderWay.current = true
    setBusyWith(args)
    try {
      await task(...args)
      tell?.('')
      if (isClosed.current) eventBus.emit('@outdated')
      return true
    } catch (failure) {
      tell?.('')
      if (isClosed.current && session.isOverdue) toast.show(failureText)
      else showFailure(failure, failureText, isClosed.current ? undefined : tell)
      return false
    } finally {
      isUnderWay.current = false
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
