import { Platform } from 'react-native'

/** For `Animated`: browsers have no native driver, and print a warning if it is used. */
export const hasNativeDriver = Platform.OS !== 'web'

/** For endless animations. They must not count as interactions: lists render no new rows during those. */
export const endless = { useNativeDriver: hasNativeDriver, isInteraction: false }
