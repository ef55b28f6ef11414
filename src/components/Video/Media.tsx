import { useEventListener } from 'expo'
import { Image } from 'expo-image'
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video'
import { type ComponentProps, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { AppState, StyleSheet } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { MediaProps } from './mediaProps'

/** In the type check of the web build, `VideoView` expects another type than `useVideoPlayer` returns. */
type ViewPlayer = ComponentProps<typeof VideoView>['player']

function setUp(player: VideoPlayer) {
  player.timeUpdateEventInterval = 0.25
  // The network in a ward is unreliable: a large buffer bridges the gaps.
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
    // `readyToPlay` also follows each gap in the data.
    if (status !== 'readyToPlay' || !isLoading.current) return
    isLoading.current = false
    on.onLoad(player.isLive ? Number.POSITIVE_INFINITY : player.duration)
    if (!isPaused) player.play()
  })
  useEventListener(player, 'timeUpdate', ({ currentTime }) => on.onProgress(currentTime))
  useEventListener(player, 'playToEnd', on.onEnd)

  useUnwantedStop(player, isPaused, on.onStop)
  useAppReturn(on.onReturn)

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

/** In milliseconds. By then, a seek has ended, and `AppState` knows whether the user has left the app. */
const STOP_DELAY = 300

/** Calls `onStop` if an alarm or unplugged headphones have stopped the player. */
function useUnwantedStop(player: VideoPlayer, isPaused: boolean, onStop: () => void) {
  const [stop, setStop] = useState<object>()
  useEventListener(player, 'playingChange', ({ isPlaying }) =>
    setStop(isPlaying || isPaused ? undefined : {}),
  )

  const checkStop = useStableCallback(() => {
    const isStopped = !isPaused && !player.playing && player.status === 'readyToPlay'
    if (isStopped && AppState.currentState === 'active') onStop()
  })
  useEffect(() => {
    if (!stop) return
    const timer = setTimeout(checkStop, STOP_DELAY)
    return () => clearTimeout(timer)
  }, [stop, checkStop])
}

function useAppReturn(onReturn: () => void) {
  const notify = useStableCallback(onReturn)
  useEffect(() => {
    let wasAway = false
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && wasAway) notify()
      // While the user looks at her notifications, the app is only inactive.
      if (state !== 'inactive') wasAway = state === 'background'
    })
    return () => subscription.remove()
  }, [notify])
}
