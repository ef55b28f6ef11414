import { useImperativeHandle, useRef } from 'react'
import { theme } from '../theme'
import type { InkProps } from './types'

const WIDTH = 4
/** Makes the picture sharp enough to be printed. */
const SCALE = 2

export function Ink({ path, ref }: InkProps) {
  const line = useRef<SVGPathElement>(null)

  useImperativeHandle(ref, () => ({
    // Browsers can't rotate the screen, so the signature is small. Without the empty space around it, it
    // looks as large as one from an app.
    async toPicture() {
      const box = line.current?.getBBox() ?? new DOMRect()
      const canvas = document.createElement('canvas')
      canvas.width = (box.width + 4 * WIDTH) * SCALE
      canvas.height = (box.height + 4 * WIDTH) * SCALE
      const context = canvas.getContext('2d') as CanvasRenderingContext2D
      context.scale(SCALE, SCALE)
      context.translate(2 * WIDTH - box.x, 2 * WIDTH - box.y)
      Object.assign(context, {
        strokeStyle: theme.black,
        lineWidth: WIDTH,
        lineCap: 'round',
        lineJoin: 'round',
      })
      context.stroke(new Path2D(path))
      return canvas.toDataURL()
    },
  }))

  return (
    // `touchAction` keeps the page from scrolling while the user signs.
    <svg
      aria-hidden="true"
      style={{ position: 'absolute', width: '100%', height: '100%', touchAction: 'none' }}
    >
      <path
        ref={line}
        d={path}
        fill="none"
        stroke={theme.black}
        strokeWidth={WIDTH}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  )
}
