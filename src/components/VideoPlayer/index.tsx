import { type Key, type Ref, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../TextButton'
import { theme } from '../theme'
import { Video, type VideoHandle, type VideoProgress } from '../Video'
import { type Episode, FullScreenSet } from './FullScreenSet'
import { SpeedSet } from './SpeedSet'

type PanelName = 'SPEED' | 'SET'

type VideoPlayerProps<One extends Episode> = {
  ref?: Ref<VideoHandle>
  /** Without it nothing is drawn. */
  videoUrl?: string
  /** A new key resets the player, even if the address is the same. */
  startKey?: Key
  /** The position at which the video begins, in seconds. */
  startAt?: number
  title?: string
  /** The user can seek and choose the speed. */
  hasSeekbar?: boolean
  /** False: the video waits until the user starts it. */
  playing?: boolean
  /** The panel that is open at first. */
  barBoxVisible?: PanelName | ''
  /** Called when a panel opens or closes. A page that shows buttons over the video hides them meanwhile. */
  onPanel?: (isOpen: boolean) => void
  /** Other videos to choose from in full screen. */
  videos?: One[]
  videoId?: One['id']
  onPlayVideo?: (video: One) => void
  onProgress?: (progress: VideoProgress) => void
  onEnd?: (duration: number) => void
  /** Controlled by the page, which hides its header in full screen. */
  fullScreen: boolean
  onFullScreen: (isFull: boolean) => void
}

/** A `Video` that offers speeds and episodes. */
export function VideoPlayer<One extends Episode>({
  videoUrl,
  startKey,
  hasSeekbar = false,
  barBoxVisible = '',
  onPanel,
  videos = [],
  videoId,
  onPlayVideo,
  onFullScreen,
  ...props
}: VideoPlayerProps<One>) {
  const [panel, setPanel] = useState<PanelName | ''>(barBoxVisible)
  const [rate, setRate] = useState('1.0')
  const isPanelOpen = panel !== ''
  useEffect(() => {
    if (!isPanelOpen) return
    onPanel?.(true)
    return () => onPanel?.(false)
  }, [isPanelOpen, onPanel])
  if (!videoUrl) return null

  function exitFullScreen() {
    // The list of episodes is only for full screen.
    setPanel('')
    onFullScreen(false)
  }

  function chooseRate(rate: string) {
    setRate(rate)
    setPanel('')
  }

  function chooseVideo(video: One) {
    setPanel('')
    onPlayVideo?.(video)
  }

  const panelButton = (label: string, name: PanelName) => (
    <TextButton text={label} style={styles.button} onPress={() => setPanel(panel ? '' : name)} />
  )
  const speedButton = hasSeekbar && panelButton('倍速', 'SPEED')

  return (
    <Video
      key={startKey}
      {...props}
      source={{ uri: videoUrl }}
      disableSeekbar={!hasSeekbar}
      // A speed chosen for another video must not apply to one that the user can't speed up.
      rate={hasSeekbar ? Number(rate) : 1}
      onEnterFullScreen={() => onFullScreen(true)}
      onExitFullScreen={exitFullScreen}
      videoPress={() => setPanel('')}
      controlExtra={speedButton}
      fullControlExtra={
        <View style={styles.buttons}>
          {speedButton}
          {videos.length > 0 && panelButton('选集', 'SET')}
        </View>
      }
    >
      {videos.length > 0 && (
        <FullScreenSet
          visible={panel === 'SET'}
          videos={videos}
          id={videoId}
          onPlayVideo={chooseVideo}
        />
      )}
      <SpeedSet visible={panel === 'SPEED'} rate={rate} onRate={chooseRate} />
    </Video>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 28 },
  button: { ...theme.text.normal, color: theme.white, fontWeight: 'bold' },
})
