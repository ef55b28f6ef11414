import type { Ref } from 'react'

export type VideoHandle = { seek: (seconds: number) => void }

/** Both in seconds. */
export type VideoProgress = { currentTime: number; duration: number }

/** All that the player asks of a platform's own video. */
export type MediaProps = {
  ref: Ref<VideoHandle>
  /** Another record is loaded anew, also when it names the same address. Empty: nothing to play. */
  source: { uri: string }
  isPaused: boolean
  rate?: number
  muted?: boolean
  /** A picture until the video has one. */
  poster?: string
  /** A live stream has no end: its duration is infinite. */
  onLoad: (duration: number) => void
  onProgress: (currentTime: number) => void
  /** It should play and has no data, or has some again. */
  onWaiting: (isWaiting: boolean) => void
  /** It stopped without being told to: somebody calls, or a browser wants a press before any sound. */
  onStop: () => void
  onEnd: () => void
  onError: () => void
  /** The app was away, and the system may have let go of the stream. */
  onReturn: () => void
}
