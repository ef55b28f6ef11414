import type { Ref } from 'react'

export type InkHandle = {
  /** Returns the signature as a PNG in a data URL. */
  toPicture: () => Promise<string>
}

export type InkProps = {
  /** The signature as an SVG path. */
  path: string
  ref: Ref<InkHandle>
}
