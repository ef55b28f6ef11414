import type { DrawingProps } from './icons'

/** Browsers render SVG themselves, so the web build needs no library for it. */
export function Drawing({ svg, width, height }: DrawingProps) {
  // Without a size in the SVG itself, it is missing or cropped when the page is saved as a picture.
  const sized = svg.replace('<svg', `<svg width="${width}" height="${height}"`)
  return (
    <img
      alt=""
      src={`data:image/svg+xml,${encodeURIComponent(sized)}`}
      style={{ display: 'block', width, height, flexShrink: 0 }}
    />
  )
}
