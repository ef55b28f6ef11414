import type { ViewStyle } from 'react-native'

/** For browsers: the direction in which a swipe that starts here still scrolls the page. */
export const pageScroll = (touchAction: 'none' | 'pan-x' | 'pan-y') =>
  ({ touchAction }) as ViewStyle
