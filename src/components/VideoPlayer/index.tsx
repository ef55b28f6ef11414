import { type Ref, useState } from 'react'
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
  title?: string
  /** The user may go anywhere in the video, and choose its speed. */
  hasSeekbar?: boolean
  /** False: the video waits until the user starts it. */
  playing?: boolean
  /** The panel that is open at first. */
  barBoxVisible?: PanelName | ''
  /** Other videos to choose from in full screen. */
  videos?: One[]
  videoId?: One['id']
  onPlayVideo?: (video: One) => void
  onProgress?: (progress: VideoProgress) => void
  onEnd?: () => void
  /** The page hides its header meanwhile. */
  onFullScreen?: (isFull: boolean) => void
}

/** A `Video` that keeps its own full screen, and offers speeds and episodes. */
export function VideoPlayer<One extends Episode>({
  videoUrl,
  hasSeekbar = false,
  barBoxVisible = '',
  videos = [],
  videoId,
  onPlayVideo,
  onFullScreen,
  ...props
}: VideoPlayerProps<One>) {
  const [isFull, setFull] = useState(false)
  const [panel, setPanel] = useState<PanelName | ''>(barBoxVisible)
  const [rate, setRate] = useState('1.0')
  if (!videoUrl) return null

  function changeFullScreen(isFull: boolean) {
    setFull(isFull)
    onFullScreen?.(isFull)
  }

  function chooseRate(rate: string) {
    setRate(rate)
    setPanel('')
  }

  const panelButton = (label: string, name: PanelName) => (
    <TextButton text={label} style={styles.button} onPress={() => setPanel(panel ? '' : name)} />
  )
  const speedButton = hasSeekbar && panelButton('倍速', 'SPEED')

  return (
    <Video
      {...props}
      source={{ uri: videoUrl }}
      disableSeekbar={!hasSeekbar}
      rate={Number(rate)}
      fullScreen={isFull}
      onEnterFullScreen={() => changeFullScreen(true)}
      onExitFullScreen={() => changeFullScreen(false)}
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
          onPlayVideo={onPlayVideo}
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
