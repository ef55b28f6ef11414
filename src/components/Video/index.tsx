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
  /** Another address begins as a new player would. */
  source: { uri: string }
  /** False: the video waits until the user starts it. */
  playing?: boolean
  /** Where it begins, in seconds. */
  startAt?: number
  rate?: number
  /** Something else is to be heard. */
  muted?: boolean
  /** A picture until the video has one. */
  poster?: string
  /** Shown in full screen. */
  title?: string
  height?: number
  live?: boolean
  /** How many people watch a live stream; it follows them by itself. */
  userCount?: ReactNode
  /** The user can't go anywhere else in the video. */
  disableSeekbar?: boolean
  /** The owner keeps it, and clears the page around the player. */
  fullScreen?: boolean
  /** Without it there is no full screen. */
  onEnterFullScreen?: () => void
  onExitFullScreen?: () => void
  /** In seconds; infinite for a live stream that goes on. */
  onLoad?: (duration: number) => void
  onProgress?: (progress: VideoProgress) => void
  onEnd?: (duration: number) => void
  /** The user tries again after a failure. The owner may know another address by now. */
  onError?: () => void
  /** A live stream doesn't come back, or does after all. The owner may know what became of it. */
  onLost?: (isLost: boolean) => void
  /** A tap on the picture. */
  videoPress?: () => void
  /** Buttons in the bar of the page, and in that of the full screen. */
  controlExtra?: ReactNode
  fullControlExtra?: ReactNode
  /** The webcast of the store wants its viewers to sign in again and again. */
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
  const isUp = bars.isUp || player.isPaused || player.isDragging

  const seek = useStableCallback(player.seek)
  useImperativeHandle(props.ref, () => ({ seek }), [seek])

  const exitFullScreen = useStableCallback(() => props.onExitFullScreen?.())
  useEffect(() => {
    if (!fullScreen) return
    const giveBack = takeWholeScreen()
    const narrow = takeWholeWindow()
    const forget = onBackPress(exitFullScreen)
    return () => {
      giveBack()
      narrow()
      forget()
    }
  }, [fullScreen, exitFullScreen])

  function tap() {
    props.videoPress?.()
    if (isUp) bars.hide()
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
            isUp={isUp}
            isTurned={isTurned}
            title={title}
            extra={props.fullControlExtra}
            onExit={exitFullScreen}
          />
        ) : (
          <Controls
            player={player}
            isUp={isUp}
            userCount={props.userCount}
            extra={props.controlExtra}
            onEnterFullScreen={props.onEnterFullScreen}
          />
        )}
        <VideoCenterControl player={player} isUp={isUp} size={fullScreen ? 64 : 40} />
        {props.needSign && (
          <ForceWatch
            player={player}
            fullScreen={fullScreen}
            isBarUp={isUp}
            onExitFullScreen={exitFullScreen}
          />
        )}
        <Turned.Provider value={isTurned}>{props.children}</Turned.Provider>
      </View>
    </View>
  )
}

/** A quarter turn, as if the phone lay on its side. */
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
