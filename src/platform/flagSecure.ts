import { usePreventScreenCapture } from 'expo-screen-capture'
import { useId } from 'react'

/**
 * Prevents screenshots and recordings of the screen while the calling component is mounted. Each component
 * has its own key, so one that unmounts doesn't end the protection of the next one.
 */
export const useFlagSecure = () => usePreventScreenCapture(useId())
