import type { DrawingProps } from './icons'

/** A browser draws SVG by itself, so the web build needs no library for it. */
export const Drawing = ({ svg, width, height }: DrawingProps) => (
  <img
    alt=""
    src={`data:image/svg+xml,${encodeURIComponent(svg)}`}
    style={{ display: 'block', width, height, flexShrink: 0 }}
  />
)
