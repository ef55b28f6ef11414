import { useFocusEffect, usePreventRemove } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { onBackPress } from '@/platform/backPress'
import type { ExamScreens, ScreenProps } from '@/routes/routes'

type Guard = {
  navigation: ScreenProps<ExamScreens, 'ExamDetail'>['navigation']
  isGuarded: boolean
  /** False once the user has signed out. Then she can leave the page. */
  hasSameUser: () => boolean
  /** Called instead of going back. */
  ask: () => void
}

/** Keeps the user from leaving a paper that can be taken only once. Returns a function that lets her go. */
export function useGuard({ navigation, isGuarded, hasSameUser, ask }: Guard) {
  const mayLeave = useRef(false)

  // Prevents going back within the app, such as by a swipe.
  usePreventRemove(isGuarded, ({ data }) => {
    if (mayLeave.current || !hasSameUser()) navigation.dispatch(data.action)
    else ask()
  })
  // The browser's back button needs a handler of its own.
  useFocusEffect(useCallback(() => (isGuarded ? onBackPress(ask) : undefined), [isGuarded, ask]))

  return () => {
    mayLeave.current = true
  }
}
