import type { DrawingProps } from './icons'

/** Browsers render SVG themselves, so the web build needs no library for it. */
export function Drawing({ svg, width, height }: DrawingProps) {
  // When the page is saved as a picture, an SVG without its own size is missing or cropped.
  const sized = svg.replace('<svg', `<svg width="${width}" height="${height}"`)
  return (
    <img
      alt=""
      src={`data:image/svg+xml,${encodeURIComponent(sized)}`}
      style={{ display: 'block', width, height, flexShrink: 0 }}
    />
  )
}
