import { useEffect, useState } from 'react'
import { Image as PlainImage } from 'react-native'
import { usePolling } from '@/hooks/usePolling'
import { useStableCallback } from '@/hooks/useStableCallback'
import { Image } from './Image'
import { Notice } from './Notice'

const FAILURE = { msg: '图片加载失败' }

type WholePictureProps = { url: string; label: string }

/** A picture that fills the width and isn't cropped, because the user has to read it. */
export const WholePicture = (props: WholePictureProps) => <Loaded key={props.url} {...props} />

function Loaded({ url, label }: WholePictureProps) {
  const [shape, setShape] = useState<number>()
  const [hasFailed, setFailed] = useState(false)
  const [isRetrying, setRetrying] = useState(false)
  const measure = useStableCallback(() => shapeOf(url).then(setShape, () => setFailed(true)))
  useEffect(() => void measure(), [measure])
  usePolling(hasFailed && !shape, measure)

  function retry() {
    setRetrying(true)
    measure().then(() => setRetrying(false))
  }
  if (!shape) {
    return hasFailed && <Notice isSmall isLoading={isRetrying} failure={FAILURE} reload={retry} />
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
