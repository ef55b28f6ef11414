import type Hls from 'hls.js'
import { useEffect, useImperativeHandle, useRef } from 'react'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { MediaProps } from './mediaProps'

export function Media({ ref, source, isPaused, rate = 1, muted, poster, ...on }: MediaProps) {
  const video = useRef<HTMLVideoElement>(null)
  const fail = useStableCallback(on.onError)
  const play = useStableCallback(() => {
    video.current?.play().catch(({ name }: DOMException) => {
      if (name === 'NotAllowedError') on.onStop()
    })
  })

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds
    },
  }))

  useEffect(() => {
    if (video.current && source.uri) return open(video.current, source.uri, fail)
  }, [source, fail])

  // An iPhone only plays sound if `play` is called during the press: don't wait for anything here.
  useEffect(() => {
    if (isPaused) video.current?.pause()
    else if (source.uri) play()
  }, [isPaused, source, play])

  useEffect(() => {
    if (!video.current) return
    // The next load resets the speed to the default.
    video.current.defaultPlaybackRate = rate
    video.current.playbackRate = rate
  }, [rate])

  return (
    <video
      ref={video}
      poster={poster}
      muted={muted}
      playsInline
      preload={isPaused ? 'metadata' : 'auto'}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' }}
      onLoadedMetadata={({ currentTarget }) => {
        on.onLoad(currentTarget.duration)
        if (!isPaused) play()
      }}
      onTimeUpdate={({ currentTarget }) => on.onProgress(currentTarget.currentTime)}
      onWaiting={() => on.onWaiting(true)}
      onCanPlay={() => on.onWaiting(false)}
      onPause={({ currentTarget: { paused, ended, readyState } }) => {
        // The element also pauses when it gets a new source.
        if (paused && !ended && readyState && !isPaused) on.onStop()
      }}
      onEnded={on.onEnd}
      onError={on.onError}
    />
  )
}

const isStream = (uri: string) => /\.m3u8(?:[?#]|$)/i.test(uri)

/** Loads a video into the element. The returned function removes it. */
function open(video: HTMLVideoElement, uri: string, onError: () => void) {
  let hls: Hls | undefined
  let isWanted = true

  /** For browsers that can't play HLS streams themselves. WeChat and iPhones can. */
  async function openStream() {
    const { default: Library } = await import('hls.js')
    if (!isWanted) return
    hls = new Library({ liveDurationInfinity: true })
    hls.on(Library.Events.ERROR, (_, { fatal }) => {
      if (fatal) onError()
    })
    hls.loadSource(uri)
    hls.attachMedia(video)
  }

  if (isStream(uri) && !video.canPlayType('application/vnd.apple.mpegurl')) {
    openStream().catch(onError)
  } else {
    video.src = uri
  }
  return () => {
    isWanted = false
    hls?.destroy()
    video.removeAttribute('src')
    video.load()
  }
}
