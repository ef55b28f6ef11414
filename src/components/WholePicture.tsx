import { Image as PlainImage } from 'react-native'
import { useRecord } from '@/hooks/useRecord'
import { Image } from './Image'
import { Notice } from './Notice'

/** A picture that fills the width and isn't cropped, because the user has to read it. */
export function WholePicture({ url, label }: { url: string; label: string }) {
  const { record: shape, ...loading } = useRecord(url, () => shapeOf(url))
  if (!shape) return <Notice isSmall {...loading} />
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
    PlainImage.getSize(
      url,
      (width, height) => resolve(width / height),
      () => reject({ msg: '图片加载失败' }),
    ),
  )
