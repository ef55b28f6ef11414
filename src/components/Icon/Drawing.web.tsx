import type { DrawingProps } from './icons'

/** A browser draws SVG by itself, so the web build needs no library for it. */
export function Drawing({ svg, width, height }: DrawingProps) {
  // In a picture taken of the page, a drawing without a size of its own is missing or cut off.
  const sized = svg.replace('<svg', `<svg width="${width}" height="${height}"`)
  return (
    <img
      alt=""
      src={`data:image/svg+xml,${encodeURIComponent(sized)}`}
      style={{ display: 'block', width, height, flexShrink: 0 }}
    />
  )
}
