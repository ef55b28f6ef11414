import { useEffect, useState } from 'react'
import { Image as PlainImage } from 'react-native'
import { Image } from '@/components/Image'

/** As wide as the page. One that can't be loaded takes no room. */
export function QuestionPicture({ url }: { url: string }) {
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
      accessibilityLabel="题目图片"
      style={{ width: '100%', aspectRatio: shape }}
    />
  )
}
