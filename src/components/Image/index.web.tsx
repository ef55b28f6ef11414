import { Image as PlainImage } from 'react-native'
import type { ImageProps } from './types'

/** Browsers cache pictures themselves, so the web build needs no library for it. */
export const Image = ({ source, contentFit = 'cover', ...props }: ImageProps) => (
  <PlainImage
    source={typeof source === 'string' ? { uri: source } : source}
    resizeMode={contentFit}
    {...props}
  />
)
