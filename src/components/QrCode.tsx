import { View } from 'react-native'
import { renderSVG } from 'uqr'
import { Drawing } from './Icon/Drawing'

type QrCodeProps = { text: string; size: number }

/** A QR code that holds a link or another text. */
export function QrCode({ text, size }: QrCodeProps) {
  // Without a size of its own it would be missing from a picture that a browser takes of the page.
  const svg = renderSVG(text).replace('<svg', `<svg width="${size}" height="${size}"`)
  return (
    <View role="img" aria-label="二维码" accessible>
      <Drawing svg={svg} width={size} height={size} />
    </View>
  )
}
