/*
 * Holds back a navigation away from the page while cells are unsaved, lets the saves that are
 * under way finish, and asks the user only if something is still left after that.
 */
import {
  type NavigationAction as Action,
  type EventArg,
  useNavigation as useStack,
} from '@react-navigation/native'
import { useEffect } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { useStableCallback } from '@/hooks/useStableCallback'
import { askBeforeUnload } from '@/platform/unload'
import type { useWeekPlan } from './useWeekPlan'

type Plan = Pick<ReturnType<typeof useWeekPlan>, 'hasChanges' | 'isAllSaved' | 'waitForSaves'>

/** Asks the user before she leaves the page with unsaved changes. */
export function useUnsavedWarning(plan: Plan, storeNote: () => void) {
  const { hasChanges, isAllSaved, waitForSaves } = plan
  const stack = useStack()
  const { ask } = useDialog()

  const guard = useStableCallback(
    async (event: EventArg<'beforeRemove', true, { action: Action }>) => {
      // This runs before any check, so the note is stored even when leaving needs no question.
      storeNote()
      if (isAllSaved()) return
      // The event can only be cancelled while its listeners run, so this must come before the
      // first `await`. The held-back action is dispatched again afterwards.
      event.preventDefault()
      if ((await waitForSaves()) || (await ask(QUESTION))) stack.dispatch(event.data.action)
    },
  )
  // The library's `usePreventRemove` would re-render all screens whenever `hasChanges` changes.
  useEffect(() => stack.addListener('beforeRemove', guard), [stack, guard])
  useEffect(() => (hasChanges ? askBeforeUnload() : undefined), [hasChanges])
}

const QUESTION = {
  type: 'warn',
  title: '提示',
  info: '有改动尚未保存，离开后将丢失',
  okText: '离开',
} as const
