import { SidePanel } from './SidePanel'

/** An episode without a `url` is locked for this user. */
export type Episode = { id: string | number; url?: string; courseName: string }

type FullScreenSetProps<One extends Episode> = {
  visible: boolean
  videos: One[]
  /** The episode that is playing. */
  id?: One['id']
  onPlayVideo?: (video: One) => void
}

/** The list of episodes, which is shown over the video in full screen. */
export function FullScreenSet<One extends Episode>(props: FullScreenSetProps<One>) {
  const choices = props.videos.map((video) => ({
    key: video.id,
    label: video.courseName,
    isChosen: video.id === props.id,
    isLocked: !video.url,
    onPress: () => props.onPlayVideo?.(video),
  }))
  return <SidePanel title="选集：" width={300} visible={props.visible} choices={choices} />
}
