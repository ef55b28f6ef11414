import {
  type NavigationAction as Action,
  type EventArg,
  useNavigation as useStack,
} from '@react-navigation/native'
import { useEffect } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { askBeforeUnload } from '@/platform/unload'
import type { useWeekPlan } from './useWeekPlan'

type Plan = Pick<ReturnType<typeof useWeekPlan>, 'hasChanges' | 'isSettled' | 'settle'>

/** Nobody leaves changes behind unasked. Answers with what the way back does. */
export function useLeaveQuestion(plan: Plan, storeNote: () => void) {
  const { hasChanges, isSettled, settle } = plan
  const stack = useStack()
  const { goBack } = useNavigation()
  const { ask } = useDialog()
  const mayLeave = async () => (await settle()) || ask(QUESTION)

  const guard = useStableCallback(
    async (event: EventArg<'beforeRemove', true, { action: Action }>) => {
      storeNote()
      if (isSettled()) return
      event.preventDefault()
      if (await mayLeave()) stack.dispatch(event.data.action)
    },
  )
  // The library's own hook draws all its screens again whenever there is something to guard.
  useEffect(() => stack.addListener('beforeRemove', guard), [stack, guard])
  useEffect(() => (hasChanges ? askBeforeUnload() : undefined), [hasChanges])

  // Opened by its address, the page has nothing behind it: Home comes over it, and nothing is removed.
  return useStableCallback(async () => {
    storeNote()
    if (stack.canGoBack() || isSettled() || (await mayLeave())) goBack()
  })
}

const QUESTION = {
  type: 'warn',
  title: '提示',
  info: '有改动尚未保存，离开后将丢失',
  okText: '离开',
} as const
