/*
 * Holds the state of a video and connects three sides: the address and options from the page, the
 * events of the media component, and the commands of the controls. Events and commands change one
 * Playback object through update, and mediaProps passes its source and isPaused on to the media
 * component. The position is kept even while no video is loaded, and onLoad seeks to it: this is
 * how a reload, an early seek and a start position end up at the right place.
 */
import { useEffect, useRef, useState } from 'react'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useIsOffline } from '@/platform/network'
import type { MediaProps, VideoHandle, VideoProgress } from './mediaProps'
import { useReconnect } from './useReconnect'

type Playback = {
  source: { uri: string }
  isLoaded: boolean
  isPaused: boolean
  isWaiting: boolean
  isDragging: boolean
  hasFailed: boolean
  /** A live stream is interrupted. The player opens it again by itself. */
  isBroken: boolean
  hasEnded: boolean
  /** Infinite for a live stream. */
  duration: number
  /** In seconds. The control bars show it, and a reload continues here. */
  position: number
}

const initialPlayback = (uri: string, isPaused: boolean, position: number): Playback => ({
  source: { uri },
  isLoaded: false,
  isPaused,
  isWaiting: !!uri,
  isDragging: false,
  hasFailed: !uri,
  isBroken: false,
  hasEnded: false,
  duration: 0,
  position,
})

type Options = {
  uri: string
  playing?: boolean
  startAt?: number
  live?: boolean
  disableSeekbar?: boolean
  onLoad?: (duration: number) => void
  onProgress?: (progress: VideoProgress) => void
  onEnd?: (duration: number) => void
  onError?: () => void
  onLost?: (isLost: boolean) => void
  /** Called when the control bars should appear. */
  onChange: () => void
}

export type Player = ReturnType<typeof usePlayer>['player']

export function usePlayer({
  uri,
  playing = true,
  startAt = 0,
  live = false,
  onChange,
  ...on
}: Options) {
  const media = useRef<VideoHandle>(null)
  const isOffline = useIsOffline()
  const [playback, setPlayback] = useState(() => initialPlayback(uri, !playing, startAt))
  const { source, isLoaded, isPaused, isWaiting, isDragging, hasFailed, isBroken } = playback
  const { hasEnded, duration, position } = playback
  const isLive = live || duration === Number.POSITIVE_INFINITY

  // Merges into the latest state, so that several calls in a row, such as reload and setPaused in
  // retry, add up instead of overwriting each other.
  const update = (changes: Partial<Playback>) => setPlayback((old) => ({ ...old, ...changes }))

  function fail() {
    update({ hasFailed: true, isPaused: true, isWaiting: false })
  }

  // State is set while rendering here: React renders again at once, before the children see the
  // old values. Each of these conditions has to become false through its own update, or the
  // rendering would never end.
  if (source.uri !== uri) setPlayback(initialPlayback(uri, !playing, startAt))
  if (isOffline && isLive && !isBroken) update({ isBroken: true })
  // Offline, a recorded video would play its loaded part, and then stop without a message.
  if (isOffline && !isLive && !hasFailed) fail()

  function setPaused(isPaused: boolean) {
    update({ isPaused })
    onChange()
  }

  function seek(seconds: number) {
    if (isLoaded) media.current?.seek(seconds)
    update({ position: seconds, isDragging: false, hasEnded: false })
    onChange()
  }

  const reload = () =>
    update({
      source: { uri },
      isLoaded: false,
      isWaiting: !!uri,
      hasFailed: false,
      isBroken: false,
    })

  function retry() {
    reload()
    setPaused(false)
    on.onError?.()
  }

  const wantsStream = isLive && !isPaused
  const isStuck = wantsStream && !hasFailed && (isBroken || isWaiting)
  const isPlaying = wantsStream && isLoaded && !isStuck
  // A live stream that failed without being loaded. An empty address also counts as failed from
  // the start, but leaves nothing to open.
  const isMissing = isLive && hasFailed && !isLoaded && !!uri
  useReconnect(
    { isPlaying, isStuck, isBroken, isMissing, isOffline, source },
    {
      open() {
        reload()
        // Giving up has paused the stream, and reload leaves isPaused alone. Unlike setPaused,
        // this doesn't call onChange, so the control bars stay as they are.
        update({ isPaused: false })
      },
      giveUp: fail,
      onLost: (isLost) => on.onLost?.(isLost),
    },
  )

  const rewind = useStableCallback(() => seek(0))
  useEffect(() => {
    // A seek within the half second clears hasEnded, which cancels the timer, so the video stays
    // where the user put it.
    if (!hasEnded) return
    const timer = setTimeout(rewind, 500)
    return () => clearTimeout(timer)
  }, [hasEnded, rewind])

  const mediaProps: Omit<MediaProps, 'rate' | 'poster'> = {
    ref: media,
    source,
    isPaused,
    onLoad(duration) {
      const isLive = duration === Number.POSITIVE_INFINITY
      if (position && !isLive) media.current?.seek(position)
      update({ duration, isLoaded: true, hasFailed: false })
      onChange()
      on.onLoad?.(duration)
    },
    onProgress(currentTime) {
      // Before loading, a report of 0 would erase the position to return to; during a drag, it
      // would pull the shown position away from the finger.
      if (!isLoaded || isDragging) return
      update({ position: currentTime })
      on.onProgress?.({ currentTime, duration })
    },
    onWaiting: (isWaiting) => update({ isWaiting }),
    onStop: () => setPaused(true),
    onEnd() {
      update({ isPaused: true, hasEnded: true, position: duration })
      onChange()
      on.onEnd?.(duration)
    },
    // An interrupted live stream isn't a failure yet: unless it is paused, these two flags make it
    // stuck, which is passed to useReconnect. A recorded video stops and waits for retry.
    onError: () => (isLive ? update({ isBroken: true, isWaiting: true }) : fail()),
    onReturn() {
      if (position && !hasFailed) reload()
    },
  }

  return {
    mediaProps,
    player: {
      isPaused,
      isDragging,
      hasFailed,
      isBroken,
      isOffline: isOffline && hasFailed,
      /** The video should play, but has no data yet. */
      isWaiting: isWaiting && !isPaused,
      isLive,
      canSeek: !isLive && !on.disableSeekbar && !hasFailed,
      duration,
      position,
      setPaused,
      seek,
      retry,
      /** Shows the new position in the control bars, but doesn't seek yet. */
      drag: (seconds: number) => update({ position: seconds, isDragging: true }),
    },
  }
}
