import { useEventListener } from 'expo'
import { Image } from 'expo-image'
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video'
import { type ComponentProps, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { AppState, StyleSheet } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { MediaProps } from './mediaProps'

/** The web build, which has a `Media` of its own, checks this file too and knows another type. */
type ViewPlayer = ComponentProps<typeof VideoView>['player']

function setUp(player: VideoPlayer) {
  player.timeUpdateEventInterval = 0.25
  // A ward's network comes and goes: play on through the gaps.
  player.bufferOptions = { preferredForwardBufferDuration: 120, minBufferForPlayback: 5 }
}

export function Media({
  ref,
  source,
  isPaused,
  rate = 1,
  muted = false,
  poster,
  ...on
}: MediaProps) {
  const player = useVideoPlayer(null, setUp)
  const [shownSource, setShownSource] = useState<MediaProps['source']>()
  const isLoading = useRef(false)

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      player.currentTime = seconds
    },
  }))

  const fail = useStableCallback(on.onError)
  useEffect(() => {
    isLoading.current = true
    player.replaceAsync(source.uri ? { uri: source.uri } : null).catch(fail)
  }, [player, source, fail])

  useEffect(() => {
    if (isPaused) player.pause()
    else player.play()
  }, [player, isPaused])

  useEffect(() => {
    player.playbackRate = rate
  }, [player, rate])

  useEffect(() => {
    player.muted = muted
  }, [player, muted])

  useEventListener(player, 'statusChange', ({ status }) => {
    on.onWaiting(status === 'loading')
    if (status === 'error') on.onError()
    // Also said after each gap in the data.
    if (status !== 'readyToPlay' || !isLoading.current) return
    isLoading.current = false
    on.onLoad(player.isLive ? Number.POSITIVE_INFINITY : player.duration)
    if (!isPaused) player.play()
  })
  useEventListener(player, 'timeUpdate', ({ currentTime }) => on.onProgress(currentTime))
  useEventListener(player, 'playToEnd', on.onEnd)

  useStop(player, isPaused, on.onStop)
  useReturn(on.onReturn)

  return (
    <>
      <VideoView
        player={player as ViewPlayer}
        nativeControls={false}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
        onFirstFrameRender={() => setShownSource(source)}
      />
      {poster && shownSource !== source && (
        <Image source={poster} contentFit="contain" style={StyleSheet.absoluteFill} />
      )}
    </>
  )
}

/** As long as a jump to another place may take, or the news that the app has been left. */
const MOMENT = 300

/** An alarm stops the player, or pulled headphones; after a gap in the data it goes on by itself. */
function useStop(player: VideoPlayer, isPaused: boolean, onStop: () => void) {
  const [stop, setStop] = useState<object>()
  useEventListener(player, 'playingChange', ({ isPlaying }) =>
    setStop(isPlaying || isPaused ? undefined : {}),
  )

  const look = useStableCallback(() => {
    const isStopped = !isPaused && !player.playing && player.status === 'readyToPlay'
    if (isStopped && AppState.currentState === 'active') onStop()
  })
  useEffect(() => {
    if (!stop) return
    const timer = setTimeout(look, MOMENT)
    return () => clearTimeout(timer)
  }, [stop, look])
}

function useReturn(onReturn: () => void) {
  const tell = useStableCallback(onReturn)
  useEffect(() => {
    let wasAway = false
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && wasAway) tell()
      // A glance at the notifications only makes the app inactive.
      if (state !== 'inactive') wasAway = state === 'background'
    })
    return () => subscription.remove()
  }, [tell])
}
