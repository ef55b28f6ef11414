import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { useEffect, useId } from 'react'
import { AppState } from 'react-native'

/** The phone doesn't lock itself while the calling screen is there. */
export function useStayAwake() {
  const tag = useId()
  useEffect(() => {
    const stay = () => void activateKeepAwakeAsync(tag).catch(() => {})
    stay()
    // A browser gives it up as soon as its page is hidden.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') stay()
    })
    return () => {
      subscription.remove()
      deactivateKeepAwake(tag).catch(() => {})
    }
  }, [tag])
}
