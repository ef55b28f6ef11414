import { useEffect, useState } from 'react'
import { Image as PlainImage } from 'react-native'
import { Image } from './Image'

/** A picture that fills the width and isn't cropped. If it can't be loaded, nothing is shown. */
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
