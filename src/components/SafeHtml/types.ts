import type { StyleProp, ViewStyle } from 'react-native'

export type SafeHtmlProps = {
  /** As the server sends it. */
  html: string
  style?: StyleProp<ViewStyle>
}
