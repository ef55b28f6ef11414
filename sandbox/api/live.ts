/*
 * Serves the webcasts with their forms, sign-ins and chat, and collects what viewers send. The
 * detail route lays a user's own state over the shared sample through seenBy, which also decides
 * whether she gets the stream. That state is written by other routes: addLiveSign fills formed and
 * recordLiveSign fills signIns. Forms, minutes watched, questions and complaints all end up in
 * received, by webcast, and other modules can read them with receivedOf.
 */
import dayjs from 'dayjs'
import { isPaid } from '@/components/Meet/status'
import type { getChatInfo, getCommentList } from '@/services/live/chat'
import type {
  getLiveInfo,
  getLiveList,
  getWebcastForm,
  recordLiveSign,
} from '@/services/live/webcasts'
import { historyOf } from '../chatRoom'
import { now } from '../clock'
import { webcastForm } from '../data/webcastForm'
import { advert, type Sample, webcasts } from '../data/webcasts'
import { seenBy as meetingFor } from '../registrations'
import { found, openRoutes, page, Refusal, type Reply, userRoutes } from '../routes'
import { perUser, type User } from '../users'
import { findMeeting, isInvited } from './meet'

const ENDED = 1
/**
 * Every state but 'prepare' and 'playing' counts as ended, even one that is unknown here.
 */
const hasEnded = (state: string) => !['prepare', 'playing'].includes(state)

export const findWebcast = (id: string) => found(webcasts.find((webcast) => webcast.id === id))

/** What viewers have sent about a webcast. */
const received = new Map<string, { what: string; content: unknown }[]>()

/**
 * Stores the empty list on the first call for a webcast; otherwise whatever a caller pushes to the
 * result would be lost.
 */
export function receivedOf(liveId: string) {
  const records = received.get(liveId) ?? []
  received.set(liveId, records)
  return records
}

/** The webcasts whose form each user has filled in. */
const formed = perUser(() => new Set<string>())
/** When each user has last confirmed that she is watching, by the id of the webcast. */
const signIns = perUser(() => new Map<string, string>())

/**
 * The first match in the order of webcasts becomes the main hall, and the rest become its part
 * videos.
 */
const [mainHall, ...halls] = webcasts.filter(({ id, isHall }) => id === '1' || isHall)
/**
 * partVideo is a JSON string, not an array. A hall is named by the text between full-width
 * brackets in its meetName: 'X（二号厅）' gives '二号厅'. Without brackets, cvName is undefined and
 * JSON.stringify omits it.
 */
const liveGroup = {
  id: 'infusion',
  videoId: mainHall?.id ?? '',
  partVideo: JSON.stringify(
    halls.map(({ id, meetName }) => ({ cvName: /（(.+)）/.exec(meetName)?.[1], cvId: id })),
  ),
}

/**
 * Meetings of type '2' go by invitation, all others by payment. The webcast must belong to a known
 * meeting.
 */
function isMember(user: User | undefined, meetId = '') {
  const meeting = meetingFor(user, findMeeting(meetId))
  return meeting.meetType === '2' ? isInvited(user) : isPaid(meeting)
}

/** Returns a webcast for a user. If she may not watch it, the address of the stream is missing. */
function seenBy(user: User | undefined, sample: Sample) {
  // The flags are split off here so that they don't end up in the reply.
  const { isForUsers, isForMembers, isHall, lateStart, ...webcast } = sample
  const isNeedLogin = (isForUsers || isForMembers) && !user ? 'Y' : 'N'
  // isMember runs just for webcasts for members, since the others needn't have a meeting.
  const isNeedPay = isForMembers && !isMember(user, webcast.meetId) ? 'Y' : 'N'
  const isOpen = isNeedLogin === 'N' && isNeedPay === 'N'
  // Once lateStart has passed, the reply says 'playing', but the shared sample keeps its state.
  const hasBegun = lateStart && now().isAfter(lateStart)
  return {
    isNeedLogin,
    isNeedPay,
    liveInfoModel: {
      ...webcast,
      streamState: hasBegun ? ('playing' as const) : webcast.streamState,
      hls: isOpen ? webcast.hls : undefined,
      isFormed: user && formed(user).has(webcast.id) ? 2 : 1,
      lastSignTime: user && signIns(user).get(webcast.id),
    },
    liveGroup: isHall || webcast.id === mainHall?.id ? liveGroup : undefined,
    advert: webcast.id === mainHall?.id ? advert : undefined,
  }
}

const forAll = openRoutes({
  'POST /live/getLiveList': ({ body }): Reply<typeof getLiveList> => {
    const { isBefore } = body
    // Without isBefore nothing is filtered. The value 1 keeps the ended webcasts, another one such
    // as 2 keeps those that haven't ended.
    const rows = webcasts
      .filter(({ streamState }) => !isBefore || hasEnded(streamState) === (isBefore === ENDED))
      .map(({ picUrl, ...webcast }) => ({ ...webcast, listImgUrl: picUrl }))
    return page(rows, body, 'meetName')
  },

  'POST /getLiveDetail': ({ user, body }): Reply<typeof getLiveInfo> =>
    seenBy(user, findWebcast(body.liveId)),

  'GET /live/getFormJson/:liveId': (): Reply<typeof getWebcastForm> => ({
    id: 'webcast',
    formBody: JSON.stringify(webcastForm),
  }),
  'POST /live/addLiveSign': ({ user, token, body }) => {
    // A token without a user means that the login is no longer valid. A visitor without a token
    // may send the form, but nothing marks it as filled in for her.
    if (token && !user) throw new Refusal('登录已过期，请重新登录', 99)
    if (user) formed(user).add(body.liveId)
    receivedOf(body.liveId).push({ what: 'form', content: JSON.parse(body.formedBody) })
  },

  'POST /live/addLiveViewTimeRecord': ({ body }) => {
    receivedOf(body.liveId).push({ what: 'minute', content: body.requestId })
  },

  'GET /chatRoom/getChatRoom/:liveId': ({ params }): Reply<typeof getChatInfo> => ({
    chatId: `room-${params.liveId}`,
  }),

  'POST /chatRoom/getChatContentInfoList': ({ body }): Reply<typeof getCommentList> =>
    page(historyOf(body.chatId), body),
})

const forUsers = userRoutes({
  'POST /recordLiveSign': ({ user, body }): Reply<typeof recordLiveSign> => {
    const time = dayjs().format('YYYY-MM-DD HH:mm:ss')
    // Overwrites the previous time, so seenBy reports the latest one as lastSignTime.
    signIns(user).set(body.liveId, time)
    return time
  },
  'POST /commentInfo/addCommentInfo': ({ body }) => {
    receivedOf(body.videoId).push({ what: 'question', content: body.content })
  },
  'POST /chatRoom/reportContent': ({ body }) => {
    receivedOf(body.liveId).push({ what: 'complaint', content: body.content })
  },
})

export const live = [...forAll, ...forUsers]
