import { Platform } from 'react-native'

/** For `Animated`: browsers have no native driver, and print a warning if it is used. */
export const hasNativeDriver = Platform.OS !== 'web'

/** For endless animations. Lists don't render new rows during an interaction, so it must not count as one. */
export const endless = { useNativeDriver: hasNativeDriver, isInteraction: false }
