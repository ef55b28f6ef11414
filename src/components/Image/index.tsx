import { Image as CachedImage } from 'expo-image'
import type { ImageProps } from './types'

/** A picture that comes in softly, and from the device's memory the next time. */
export const Image = (props: ImageProps) => <CachedImage transition={150} {...props} />
