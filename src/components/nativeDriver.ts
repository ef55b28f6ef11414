import { Platform } from 'react-native'

/** For `Animated`: browsers have none, and warn when it is asked for. */
export const hasNativeDriver = Platform.OS !== 'web'
