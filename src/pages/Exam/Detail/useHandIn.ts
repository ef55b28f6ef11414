import { useEffect, useRef, useState } from 'react'
import {
  asFailure,
  expiredLogin,
  type Failure,
  isExpiredLogin,
  isRefused,
  isUnanswered,
} from '@/api/failure'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { useLogin } from '@/hooks/useLogin'
import { useSubmit } from '@/hooks/useSubmit'
import { submitPaper } from '@/services/exam/papers'
import type { PaperResult } from '@/services/exam/types'
import { useDispatch } from '@/store'
import type { QuestionItem } from '../questions'
import { hasArrived } from './hasArrived'
import { type Phase, retryDelay } from './useInvigilation'
import type { OpenPaper } from './usePaper'

export type Outcome = {
  /** Unknown where the paper had arrived before, or the server tells none. */
  result?: PaperResult
  /** It has arrived from this device, now or with an earlier attempt whose answer got lost. */
  wasSent?: boolean
  isTimeUp: boolean
}

type HandIn = {
  opened: OpenPaper
  list: QuestionItem[]
  phase: Phase
  onHandedIn: (outcome: Outcome) => void
  leave: () => void
}

export const REFUSAL = 'exam-refusal'

/** The server may have the paper already. It refuses other things with this code, too. */
const ARRIVED = 1

/** Hands the paper in: at a press, and by itself when its time is over. */
export function useHandIn({ opened, list, phase, onHandedIn, leave }: HandIn) {
  const { id, occasion, device } = opened
  const dispatch = useDispatch()
  const { showConfirm } = useDialog()
  const isDone = useRef(false)
  const [message, tell] = useState('')
  const [failure, setFailure] = useState<Failure | undefined>(device.kept.wasSent ? {} : undefined)

  const tellRefusal = ({ msg }: Failure) =>
    showConfirm({
      key: REFUSAL,
      type: 'warn',
      title: '提交失败',
      info: msg,
      cancelText: '返回',
      okText: '离开考场',
      onOk: leave,
    })

  async function send(wasSent?: boolean) {
    const given = list.map(({ id, answer }) => ({ questionId: id, answer }))
    const { meetId, courseId, battleRoomId: testBattleRoomId } = occasion
    try {
      const reason = { meetId, courseId, testBattleRoomId }
      return { result: await dispatch(submitPaper(id, given, reason)), wasSent: true }
    } catch (failure) {
      const isThere =
        asFailure(failure).code === ARRIVED && (await dispatch(hasArrived(opened, given, wasSent)))
      if (!isThere) throw failure
      return { wasSent }
    }
  }

  const { submit, isBusy, isClosed } = useSubmit(
    async () => {
      if (isDone.current) return
      if (!device.isHers()) throw expiredLogin()
      try {
        const outcome = await device.handIn(send)
        isDone.current = true
        if (isClosed()) toast.show('试卷已提交')
        else onHandedIn({ ...outcome, isTimeUp: phase === 'over' })
      } catch (reason) {
        const failure = asFailure(reason, '提交失败')
        if (isRefused(failure) && !isClosed()) tellRefusal(failure)
        setFailure(failure)
        throw failure
      }
    },
    '提交失败',
    tell,
  )

  // Only a formal paper is taken once, however often it is sent.
  const isFormal = occasion.type === 'REAL'
  const goesByItself = phase === 'over' && (!failure || (isFormal && isUnanswered(failure)))
  useEffect(() => {
    if (!goesByItself) return
    const timer = setTimeout(submit, failure ? retryDelay() : 0)
    return () => clearTimeout(timer)
  }, [goesByItself, failure, submit])

  useLogin({
    onSignIn() {
      if (isExpiredLogin(failure)) submit()
    },
    onSignOut() {},
  })

  /** She has closed the login prompt, and changes an answer: the paper doesn't go behind her back. */
  function goOn() {
    if (isExpiredLogin(failure)) setFailure(undefined)
  }

  return { handIn: submit, goOn, isBusy, message, goesByItself }
}
