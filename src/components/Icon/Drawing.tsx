import { SvgXml } from 'react-native-svg'
import type { DrawingProps } from './icons'

/** Renders an SVG. Screen readers ignore it, so the part around it needs a label. */
export const Drawing = ({ svg, width, height }: DrawingProps) => (
  <SvgXml xml={svg} width={width} height={height} />
)
