import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { useEffect, useId } from 'react'
import { AppState } from 'react-native'

export function useStayAwake() {
  const tag = useId()
  useEffect(() => {
    const stay = () => void activateKeepAwakeAsync(tag).catch(() => {})
    stay()
    // A browser lets the screen turn off again once the page has been hidden.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') stay()
    })
    return () => {
      subscription.remove()
      deactivateKeepAwake(tag).catch(() => {})
    }
  }, [tag])
}
