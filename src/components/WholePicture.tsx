import { useEffect, useState } from 'react'
import { Image as PlainImage } from 'react-native'
import { Image } from './Image'

/** A picture as wide as its place, with nothing cut off. One that can't be loaded takes no room. */
export function WholePicture({ url, label }: { url: string; label: string }) {
  const [shape, setShape] = useState<number>()
  useEffect(() => {
    PlainImage.getSize(
      url,
      (width, height) => setShape(width / height),
      () => {},
    )
  }, [url])

  if (!shape) return null
  return (
    <Image
      source={url}
      contentFit="contain"
      accessibilityLabel={label}
      style={{ width: '100%', aspectRatio: shape }}
    />
  )
}
