import { Image as CachedImage } from 'expo-image'
import type { ImageProps } from './types'

/** A picture that fades in, and is cached on the device. */
export const Image = (props: ImageProps) => <CachedImage transition={150} {...props} />
