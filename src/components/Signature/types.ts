import type { Ref } from 'react'

export type InkHandle = {
  /** The writing as a PNG picture, in a data address. */
  toPicture: () => Promise<string>
}

export type InkProps = {
  /** What was written, as the path of an SVG picture. */
  path: string
  ref: Ref<InkHandle>
}
