import { useEffect, useRef, useState } from 'react'
import { AppState } from 'react-native'
import { isExpiredLogin } from '@/api/failure'
import { toast } from '@/components/Toast/toasts'
import { useLatestRequest } from '@/hooks/useLatestRequest'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useStableCallback } from '@/hooks/useStableCallback'
import { getTestMsg, submitQuestionAnswer } from '@/services/exam/papers'
import { useDispatch } from '@/store'
import { repeat } from '@/utils/repeat'
import type { OpenPaper } from './usePaper'

/**
 * "ending": the time is up by the clock of this device, but the server hasn't confirmed it yet. "stopped":
 * the user has left the app too often.
 */
export type Phase = 'open' | 'ending' | 'over' | 'stopped'

const SECOND = 1000
const MINUTE = 60 * SECOND
/** `setTimeout` can't wait longer than 24 days, so a long paper is checked once a day. */
const DAY = 24 * 60 * MINUTE

/** Many papers end at the same moment. Random delays spread their requests to the server. */
const SPREAD = 3 * SECOND

/** Updates the remaining time from the server, and counts how often the user leaves the app. */
export function useInvigilation(opened: OpenPaper, onStop: (leaves: number) => void) {
  const { id, paper, draft } = opened
  const { paperName, paperIndex, questionTimes, allowLeaf, allowLeafCount } = paper
  const mostLeaves = allowLeaf === 'N' ? allowLeafCount : undefined
  const dispatch = useDispatch()
  const [phase, setPhase] = useState<Phase>('open')
  const [endTime, setEndTime] = useState(() => Date.now() + questionTimes * MINUTE)
  const leaves = useRef(0)
  /** The server has to be asked again: it hasn't responded, or it may still grant more time. */
  const [isUnsettled, setUnsettled] = useState(false)
  const { begin } = useLatestRequest()

  const check = useStableCallback(async () => {
    const isLatest = begin()
    try {
      const answer = await dispatch(getTestMsg(id))
      if (!isLatest()) return
      if (!answer) throw {}
      const { remainingTime = 0, leafTestCount = 0 } = answer
      if (mostLeaves !== undefined) leaves.current = Math.max(leaves.current, leafTestCount)
      const isStopped = mostLeaves !== undefined && leaves.current > mostLeaves
      const isOver = remainingTime <= 0
      setEndTime(Date.now() + remainingTime)
      setPhase(isOver ? 'over' : isStopped ? 'stopped' : 'open')
      // As long as the paper isn't handed in, the server may grant more time.
      setUnsettled(isOver)
      if (isStopped && !isOver) onStop(leaves.current)
    } catch (failure) {
      if (!isLatest()) return
      if (Date.now() >= endTime) setPhase('ending')
      // After an expired login, another check would open the login prompt again.
      setUnsettled(!isExpiredLogin(failure))
    }
  })

  const end = useStableCallback(() => {
    if (Date.now() >= endTime) setPhase('ending')
    check()
  })

  const isRunning = phase === 'open' || phase === 'stopped'
  useEffect(
    () => draft.keep({ endTime: isRunning ? endTime : undefined }),
    [draft, isRunning, endTime],
  )
  // Ends the paper on time even if the server can't be reached.
  useEffect(() => {
    if (!isRunning) return
    const left = endTime - Date.now()
    const timer = setTimeout(end, Math.min(left + Math.random() * SPREAD, DAY))
    return () => clearTimeout(timer)
  }, [isRunning, endTime, end])

  useEffect(() => void check(), [check])
  useEffect(() => (isUnsettled ? repeat(check, { longest: 20 }) : undefined), [isUnsettled, check])
  useLoginChanges({ onSignIn: check, onSignOut() {} })

  const report = useStableCallback(() => {
    const hasLeafCount = leaves.current
    if (mostLeaves === undefined || hasLeafCount > mostLeaves) return
    const leave = { paperId: id, paperName, paperIndex, hasLeafCount }
    dispatch(submitQuestionAnswer(leave)).catch(() => {})
    toast.show(`您已切屏：${hasLeafCount}次，切屏次数过多会判为作弊`)
  })

  useEffect(() => {
    // On iOS the app is "inactive" during an incoming call, which doesn't count as leaving it.
    let isAway = false
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') {
        isAway = true
        leaves.current += 1
      } else if (state === 'active' && isAway) {
        isAway = false
        report()
      } else return
      check()
    })
    return () => {
      subscription.remove()
      begin()
    }
  }, [check, report, begin])

  return { phase, endTime, check, leaves }
}
