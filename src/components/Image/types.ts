import type { ImageStyle, StyleProp } from 'react-native'

export type ImageProps = {
  /** An address, or a picture that belongs to the app. */
  source?: string | number
  contentFit?: 'cover' | 'contain'
  accessibilityLabel?: string
  style?: StyleProp<ImageStyle>
  onLoad?: () => void
  onError?: () => void
}
