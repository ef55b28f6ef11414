import { SvgXml } from 'react-native-svg'
import type { DrawingProps } from './icons'

/** Draws the text of an SVG picture. It says nothing to a screen reader: what it stands by does. */
export const Drawing = ({ svg, width, height }: DrawingProps) => (
  <SvgXml xml={svg} width={width} height={height} />
)
