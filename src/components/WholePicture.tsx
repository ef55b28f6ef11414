import { useEffect, useState } from 'react'
import { Image as PlainImage } from 'react-native'
import { usePolling } from '@/hooks/usePolling'
import { useStableCallback } from '@/hooks/useStableCallback'
import { Image } from './Image'
import { Message } from './Notice'

/** A picture that fills the width and isn't cropped, because the user has to read it. Another `url` needs another `key`. */
export function WholePicture({ url, label }: { url: string; label: string }) {
  const [shape, setShape] = useState<number>()
  const [hasFailed, setFailed] = useState(false)
  const measure = useStableCallback(() =>
    shapeOf(url).then(setShape, () => {
      setFailed(true)
    }),
  )
  useEffect(() => void measure(), [measure])
  usePolling(hasFailed && !shape, measure)

  if (!shape) {
    const button = { label: '重试', onPress: measure }
    return hasFailed && <Message isSmall text="图片加载失败" button={button} />
  }
  return (
    <Image
      source={url}
      contentFit="contain"
      accessibilityLabel={label}
      style={{ width: '100%', aspectRatio: shape }}
    />
  )
}

const shapeOf = (url: string) =>
  new Promise<number>((resolve, reject) =>
    PlainImage.getSize(url, (width, height) => resolve(width / height), reject),
  )
