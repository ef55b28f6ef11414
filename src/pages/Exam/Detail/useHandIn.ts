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
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useSubmit } from '@/hooks/useSubmit'
import { submitPaper } from '@/services/exam/papers'
import type { PaperResult } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { repeat } from '@/utils/repeat'
import type { QuestionItem } from '../questions'
import { hasArrived } from './hasArrived'
import type { Phase } from './useInvigilation'
import type { OpenPaper } from './usePaper'

export type Outcome = {
  /** Missing if an earlier attempt had arrived, or if the server returned none. */
  result?: PaperResult
  /** This device has sent the paper, now or in an earlier attempt that got no response. */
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

/** The error code for a paper that the server already has. Other refusals can have the same code. */
const ALREADY_HANDED_IN = 1

/** Hands the paper in when the user presses the button, and automatically when the time is up. */
export function useHandIn({ opened, list, phase, onHandedIn, leave }: HandIn) {
  const { id, occasion, draft } = opened
  const dispatch = useDispatch()
  const { showConfirm } = useDialog()
  const isDone = useRef(false)
  const [message, setMessage] = useState('')
  const [failure, setFailure] = useState<Failure | undefined>(draft.kept.wasSent ? {} : undefined)

  const showRefusal = ({ msg }: Failure) =>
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
    const answers = list.map(({ id, answer }) => ({ questionId: id, answer }))
    const { meetId, courseId, battleRoomId: testBattleRoomId } = occasion
    try {
      const reason = { meetId, courseId, testBattleRoomId }
      return { result: await dispatch(submitPaper(id, answers, reason)), wasSent: true }
    } catch (failure) {
      const isOnServer =
        asFailure(failure).code === ALREADY_HANDED_IN &&
        (await dispatch(hasArrived(opened, answers, wasSent)))
      if (!isOnServer) throw failure
      return { wasSent }
    }
  }

  const { submit, isBusy, isClosed } = useSubmit(
    async () => {
      if (isDone.current) return
      if (!draft.hasSameUser()) throw expiredLogin()
      try {
        const outcome = await draft.handIn(send)
        isDone.current = true
        if (isClosed()) toast.show('试卷已提交')
        else onHandedIn({ ...outcome, isTimeUp: phase === 'over' })
      } catch (reason) {
        const failure = asFailure(reason, '提交失败')
        if (isRefused(failure) && !isClosed()) showRefusal(failure)
        setFailure(failure)
        throw failure
      }
    },
    '提交失败',
    setMessage,
  )

  // Only a formal exam is sent again automatically. For other papers, each copy could count as an attempt.
  const isFormal = occasion.type === 'REAL'
  const isSentAutomatically = phase === 'over' && (!failure || (isFormal && isUnanswered(failure)))
  const hasFailed = !!failure
  useEffect(() => {
    if (!isSentAutomatically) return
    if (hasFailed) return repeat(submit, { longest: 20 })
    const timer = setTimeout(submit)
    return () => clearTimeout(timer)
  }, [isSentAutomatically, hasFailed, submit])

  useLoginChanges({
    onSignIn() {
      if (isExpiredLogin(failure)) submit()
    },
    onSignOut() {},
  })

  /** The user goes on answering after an expired login: the next sign-in must not hand in the paper. */
  function cancelRetry() {
    if (isExpiredLogin(failure)) setFailure(undefined)
  }

  return { handIn: submit, cancelRetry, isBusy, message, isSentAutomatically }
}
