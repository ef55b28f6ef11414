import { Platform } from 'react-native'

/** For `Animated`: browsers have none, and warn when it is asked for. */
export const hasNativeDriver = Platform.OS !== 'web'

/**
 * For a movement without an end. It is no interaction: lists wait until those are over before they
 * draw their next rows.
 */
export const endless = { useNativeDriver: hasNativeDriver, isInteraction: false }
