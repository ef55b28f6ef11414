import type { getChatInfo, getCommentList, getLiveInfo, getLiveList } from '@/services/live'
import { answers, found, openAnswers, page, type Reply } from '../answers'
import { historyOf } from '../chatRoom'
import { webcasts } from '../data/webcasts'

const ENDED = 1
const hasEnded = (state: string) => !['prepare', 'playing'].includes(state)

const open = openAnswers({
  'POST /live/getLiveList': ({ body }): Reply<typeof getLiveList> => {
    const { isBefore } = body
    const rows = webcasts
      .filter(({ streamState }) => !isBefore || hasEnded(streamState) === (isBefore === ENDED))
      .map(({ picUrl, ...webcast }) => ({ ...webcast, listImgUrl: picUrl }))
    return page(rows, body, 'meetName')
  },

  'POST /getLiveDetail': ({ body }): Reply<typeof getLiveInfo> => ({
    isNeedLogin: 'N',
    isNeedPay: 'N',
    liveInfoModel: found(webcasts.find(({ id }) => id === body.liveId)),
  }),

  'GET /chatRoom/getChatRoom/:liveId': ({ params }): Reply<typeof getChatInfo> => ({
    chatId: `room-${params.liveId}`,
  }),

  'POST /chatRoom/getChatContentInfoList': ({ body }): Reply<typeof getCommentList> =>
    page(historyOf(body.chatId), body),
})

const own = answers({
  'POST /live/addLiveViewTimeRecord': () => undefined,
  'POST /commentInfo/addCommentInfo': () => undefined,
  'POST /chatRoom/reportContent': () => undefined,
})

export const live = [...open, ...own]
