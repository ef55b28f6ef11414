/*
 * Props that the native and the web `SafeHtml` share, so both accept the same input.
 */
import type { StyleProp, ViewStyle } from 'react-native'

export type SafeHtmlProps = {
  html: string
  style?: StyleProp<ViewStyle>
}
