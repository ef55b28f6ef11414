import { type ReactNode, type Ref, useEffect, useImperativeHandle } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { takeWholeWindow, usePageWidth } from '@/hooks/usePageWidth'
import { useStableCallback } from '@/hooks/useStableCallback'
import { onBackPress } from '@/platform/backPress'
import { doesScreenTurn, takeWholeScreen } from '@/platform/fullScreen'
import { Controls } from './Controls'
import { ForceWatch } from './ForceWatch'
import { FullControls } from './FullControls'
import { Media } from './Media'
import type { VideoHandle, VideoProgress } from './mediaProps'
import { TouchArea } from './TouchArea'
import { Turned } from './turned'
import { useBars } from './useBars'
import { usePlayer } from './usePlayer'
import { VideoCenterControl } from './VideoCenterControl'

export type { VideoHandle, VideoProgress }

export type VideoProps = {
  /** Its `seek` also works before the video has loaded. */
  ref?: Ref<VideoHandle>
  /** A new address resets the player. */
  source: { uri: string }
  /** False: the video waits until the user starts it. */
  playing?: boolean
  /** The position at which the video begins, in seconds. */
  startAt?: number
  rate?: number
  muted?: boolean
  /** Shown until the video has a picture. */
  poster?: string
  /** Shown in full screen. */
  title?: string
  height?: number
  live?: boolean
  /** Shows how many people watch a live stream. */
  userCount?: ReactNode
  disableSeekbar?: boolean
  /** Controlled by the parent, which hides the rest of its page in full screen. */
  fullScreen?: boolean
  /** Without it, there is no button for full screen. */
  onEnterFullScreen?: () => void
  onExitFullScreen?: () => void
  /** The duration is in seconds, and infinite for a running live stream. */
  onLoad?: (duration: number) => void
  onProgress?: (progress: VideoProgress) => void
  onEnd?: (duration: number) => void
  /** Called when the user tries again after a failure: the parent can load a new address. */
  onError?: () => void
  /** Called with `true` if an interrupted live stream may be over, and with `false` once it plays again. */
  onLost?: (isLost: boolean) => void
  /** Called when the user taps on the picture. */
  videoPress?: () => void
  /** More buttons for the bottom bar. */
  controlExtra?: ReactNode
  /** More buttons for the bottom bar in full screen. */
  fullControlExtra?: ReactNode
  /** For a webcast whose viewers have to check in at intervals. The webcast is read from the Redux store. */
  needSign?: boolean
  /** Drawn over everything else. */
  children?: ReactNode
}

/** The player of courses, articles, exams and webcasts. */
export function Video({ source, title, fullScreen = false, ...props }: VideoProps) {
  const screen = useWindowDimensions()
  const pageWidth = usePageWidth()
  const bars = useBars()
  const { player, mediaProps } = usePlayer({ ...props, uri: source.uri, onChange: bars.show })
  const areBarsShown = bars.isShown || player.isPaused || player.isDragging

  const seek = useStableCallback(player.seek)
  useImperativeHandle(props.ref, () => ({ seek }), [seek])

  const exitFullScreen = useStableCallback(() => props.onExitFullScreen?.())
  useEffect(() => {
    if (!fullScreen) return
    const leaveWholeScreen = takeWholeScreen()
    const leaveWholeWindow = takeWholeWindow()
    const stopListening = onBackPress(exitFullScreen)
    return () => {
      leaveWholeScreen()
      leaveWholeWindow()
      stopListening()
    }
  }, [fullScreen, exitFullScreen])

  function tap() {
    props.videoPress?.()
    if (areBarsShown) bars.hide()
    else bars.show()
  }

  const height = fullScreen ? screen.height : (props.height ?? (pageWidth * 9) / 16)
  const isTurned = fullScreen && !doesScreenTurn && screen.height > screen.width
  return (
    <View style={[styles.box, { height }]}>
      <View style={isTurned ? turned(screen) : StyleSheet.absoluteFill}>
        <Media {...mediaProps} rate={props.rate} muted={props.muted} poster={props.poster} />
        <TouchArea player={player} isTurned={isTurned} onTap={tap} />
        {fullScreen ? (
          <FullControls
            player={player}
            areBarsShown={areBarsShown}
            isTurned={isTurned}
            title={title}
            extra={props.fullControlExtra}
            onExit={exitFullScreen}
          />
        ) : (
          <Controls
            player={player}
            areBarsShown={areBarsShown}
            userCount={props.userCount}
            extra={props.controlExtra}
            onEnterFullScreen={props.onEnterFullScreen}
          />
        )}
        <VideoCenterControl
          player={player}
          areBarsShown={areBarsShown}
          size={fullScreen ? 64 : 40}
        />
        {props.needSign && (
          <ForceWatch
            player={player}
            fullScreen={fullScreen}
            areBarsShown={areBarsShown}
            onExitFullScreen={exitFullScreen}
          />
        )}
        <Turned.Provider value={isTurned}>{props.children}</Turned.Provider>
      </View>
    </View>
  )
}

/** Rotates the player by 90 degrees, for a phone that is held sideways. */
const turned = ({ width, height }: { width: number; height: number }) =>
  ({
    position: 'absolute',
    left: (width - height) / 2,
    top: (height - width) / 2,
    width: height,
    height: width,
    transform: [{ rotate: '90deg' }],
  }) as const

const styles = StyleSheet.create({
  box: { width: '100%', overflow: 'hidden', backgroundColor: '#000' },
})
