import type { Ref } from 'react'

export type VideoHandle = { seek: (seconds: number) => void }

/** Both in seconds. */
export type VideoProgress = { currentTime: number; duration: number }

/** `Media.tsx` plays videos in the apps, and `Media.web.tsx` in browsers. */
export type MediaProps = {
  ref: Ref<VideoHandle>
  /** A new object loads the video again, even with the same address. An empty address plays nothing. */
  source: { uri: string }
  isPaused: boolean
  rate?: number
  muted?: boolean
  /** Shown until the video has a picture. */
  poster?: string
  /** The duration of a live stream is infinite. */
  onLoad: (duration: number) => void
  onProgress: (currentTime: number) => void
  /** Called with `true` when the video has to wait for data, and with `false` when it has some again. */
  onWaiting: (isWaiting: boolean) => void
  /** The video has stopped by itself: for a phone call, or as the browser only plays sound after a press. */
  onStop: () => void
  onEnd: () => void
  onError: () => void
  /** The app returns from the background, where the system may have closed the stream. */
  onReturn: () => void
}
