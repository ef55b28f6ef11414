import { useFocusEffect, usePreventRemove } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { onBackPress } from '@/platform/backPress'
import type { ExamScreens, ScreenProps } from '@/routes/routes'

type Guard = {
  navigation: ScreenProps<ExamScreens, 'ExamDetail'>['navigation']
  isGuarded: boolean
  /** The paper of somebody who has signed out holds nobody back. */
  isHers: () => boolean
  /** Takes the place of going back. */
  ask: () => void
}

/** Keeps her in a paper that can be taken only once. Answers with what lets her go all the same. */
export function useGuard({ navigation, isGuarded, isHers, ask }: Guard) {
  const mayLeave = useRef(false)

  // A swipe, and the system's back.
  usePreventRemove(isGuarded, ({ data }) => {
    if (mayLeave.current || !isHers()) navigation.dispatch(data.action)
    else ask()
  })
  // A browser's back has to be heard.
  useFocusEffect(useCallback(() => (isGuarded ? onBackPress(ask) : undefined), [isGuarded, ask]))

  return () => {
    mayLeave.current = true
  }
}
