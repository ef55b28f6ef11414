/*
 * Fits a webcast to the shared `Video` component. `props` is spread last, so what the caller
 * passes replaces the values set here.
 */
import { Video, type VideoProps } from '@/components/Video'
import type { Webcast } from '@/services/live/webcasts'
import { AskQuestion } from './AskQuestion'

type PlayerProps = Omit<VideoProps, 'source'> & { webcast: Webcast; uri: string }

export function Player({ webcast, uri, ...props }: PlayerProps) {
  // Any state but 'replay' counts as live, and the seek bar is then disabled.
  const isLive = webcast.streamState !== 'replay'
  return (
    <Video
      source={{ uri }}
      live={isLive}
      disableSeekbar={isLive}
      title={webcast.meetName}
      poster={webcast.picUrl?.split(',')[0]}
      needSign={webcast.needSign === 2}
      controlExtra={webcast.showQuestion === 'Y' && <AskQuestion liveId={webcast.id} />}
      {...props}
    />
  )
}
