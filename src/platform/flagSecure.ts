import { usePreventScreenCapture } from 'expo-screen-capture'
import { useId } from 'react'

/**
 * Nobody takes a picture or a film of the screen while the calling one is there. Each has a key of its
 * own: one that goes doesn't open the one that has taken its place.
 */
export const useFlagSecure = () => usePreventScreenCapture(useId())
