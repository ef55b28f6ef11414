/*
 * Shows one webcast of the list as a card with its title, picture, main sponsor and a tag for its
 * state, and opens its detail page when pressed.
 */
import dayjs from 'dayjs'
import { IconLine } from '@/components/IconLine'
import { ListCard } from '@/components/ListCard'
import { Tag, type TagType } from '@/components/Tag'
import { useNavigation } from '@/hooks/useNavigation'
import { mainSponsor, type StreamState, startOf, type WebcastRow } from '@/services/live/webcasts'

const states: Record<StreamState, [text: string, type: TagType]> = {
  playing: ['直播中', 'warn'],
  prepare: ['预告 | ', 'danger'],
  replay: ['回放中', 'primary'],
  prepareReplay: ['回放视频处理中', 'info'],
  end: ['已结束', 'info'],
}

export function LongCard(webcast: WebcastRow) {
  const { id, meetName, streamState, listImgUrl } = webcast
  const { navigate } = useNavigation()
  // For a state that isn't in the table both are undefined, and the tag gets no text.
  const [state, type] = states[streamState] ?? []
  const start = startOf(webcast)
  // A start on 1 May at 19:30 gives '5月1日 19:30开播', which follows '预告 | ' in the tag.
  const preview = streamState === 'prepare' && start && dayjs(start).format('M月D日 HH:mm开播')

  return (
    <ListCard
      title={meetName}
      titleLines={2}
      photo={{ src: listImgUrl, icon: 'play' }}
      onPress={() => navigate('Webcast', { screen: 'WebcastDetail', params: { liveId: id } })}
    >
      <IconLine icon="user" text={`主办：${mainSponsor(webcast)}`} />
      <Tag numberOfLines={2} text={state && state + (preview || '')} type={type} />
    </ListCard>
  )
}
