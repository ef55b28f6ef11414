/*
 * Turns a text into an SVG QR code and draws it as a square, labeled for screen readers.
 */
import { View } from 'react-native'
import { renderSVG } from 'uqr'
import { Drawing } from './Icon/Drawing'

type QrCodeProps = { text: string; size: number }

export const QrCode = ({ text, size }: QrCodeProps) => (
  <View role="img" aria-label="二维码" accessible>
    <Drawing svg={renderSVG(text)} width={size} height={size} />
  </View>
)
