import type { ViewStyle } from 'react-native'

/** For browsers: which way the page still scrolls under a finger that starts here. */
export const pageScroll = (touchAction: 'none' | 'pan-x' | 'pan-y') =>
  ({ touchAction }) as ViewStyle
