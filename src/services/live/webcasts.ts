import dayjs from 'dayjs'
import type { RequestConfig } from '@/api/client'
import { randomUUID } from '@/platform/uuid'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import type { DynamicFormRecord } from '../formRecord'
import { withNumbers } from '../numbers'
import type { Page, PageQuery } from '../page'
import { request } from '../request'
import { GET_LIVE_INFO } from '.'

export type StreamState = 'prepare' | 'playing' | 'end' | 'prepareReplay' | 'replay'

/** A webcast. Its numbered flags say yes with 2. */
export type Webcast = {
  id: string
  meetName: string
  streamState: StreamState
  /** The address of the live stream. */
  hls?: string
  replayUrl?: string
  /** Picture addresses joined by ",". */
  picUrl?: string
  /** Start and end joined by "~". */
  liveTime?: string
  shareTitle?: string
  shareInfo?: string
  warnMsg?: string
  /** The meeting that the webcast belongs to. */
  meetId?: string
  /** A form comes before watching; `isFormed` once this viewer has filled it in. */
  isNeedForm?: number
  isFormed?: number
  isEnglish?: number
  /** "1": the time spent watching is reported. */
  isRecordViewTime?: string
  /** The viewer signs in again every `signInterval` minutes. */
  needSign?: number
  signInterval?: number
  lastSignTime?: string
  /** "Y": viewers may ask the speaker. */
  showQuestion?: string
  /** What the tabs of the programme and of the sponsors show. */
  liveContent?: string
  sponsorUrl?: string
  /** Who is behind the webcast: JSON texts, read by `webcastCredits`. */
  sponsor?: string
  undertake?: string
  jointly?: string
  teacher?: string
}

export type WebcastRow = Pick<
  Webcast,
  'id' | 'meetName' | 'streamState' | 'sponsor' | 'liveTime'
> & { listImgUrl?: string }

export type AdvertItem = {
  id: string
  resourceTitle: string
  resourcePreImage?: string
  /** "VIDEO" shows `videoUrl`, anything else the HTML of `resourceContent`. */
  resourceType?: string
  videoUrl?: string
  resourceContent?: string
}

/** The booths and the banners of a webcast's sponsors. */
type Advert = { infoList?: AdvertItem[]; binnerList?: AdvertItem[] }

/** One of the halls that a webcast switches between. */
export type Venue = { cvName: string; cvId: string }

export type LiveDetail = {
  /** "Y" while this viewer has yet to sign in, or to pay. */
  isNeedLogin?: string
  isNeedPay?: string
  liveInfoModel?: Webcast
  advert?: Advert
  /** The main hall, and the others as JSON text. */
  liveGroup?: { id: string; videoId: string; partVideo?: string }
}

/** A message of the chat room's history. */
export type ChatRecord = {
  id?: string
  userId?: string
  userName: string
  headimgurl?: string
  msgContent: string
  fillDate: string
}

const texts = (json?: string) => parseJson<string[]>(json, [])

export const webcastCredits = ({ sponsor, undertake, jointly, teacher }: Partial<Webcast>) => ({
  sponsors: texts(sponsor),
  organisers: texts(undertake),
  partners: texts(jointly),
  lecturers: texts(teacher),
})

/** The first sponsor; some rows name it as plain text. */
export const mainSponsor = ({ sponsor = '' }: Pick<WebcastRow, 'sponsor'>) =>
  parseJson(sponsor, [sponsor])[0] ?? ''

/** When a webcast begins, in milliseconds; 0 when nobody knows. */
export const startOf = ({ liveTime = '' }: Pick<Webcast, 'liveTime'>) =>
  dayjs(liveTime.split('~')[0]?.trim() || Number.NaN).valueOf() || 0

/** The halls that take place side by side; none for a webcast of its own. */
export const venuesOf = ({ liveGroup }: LiveDetail): Venue[] =>
  liveGroup
    ? [
        { cvName: '主会场', cvId: liveGroup.videoId },
        ...parseJson<Venue[]>(liveGroup.partVideo, []),
      ]
    : []

/** Visitors watch, too, and so does whoever would rather not sign in again. */
export const anon: RequestConfig = { auth: 'anon' }

export const getLiveInfo = (liveId: string) =>
  request(
    async (api) => {
      const data = { liveId }
      const detail = await api.post<LiveDetail>('/getLiveDetail', { data, cfg: anon })
      const webcast = detail?.liveInfoModel
      return webcast ? { ...detail, liveInfoModel: withNumbers(webcast, FLAGS) } : detail
    },
    GET_LIVE_INFO,
    { record: liveId, requestId: randomUUID() },
  )

const FLAGS = ['isNeedForm', 'isFormed', 'isEnglish', 'needSign', 'signInterval'] as const

/** `isBefore`: 2 recommended, 1 ended, empty for all. */
export const getLiveList = (data: PageQuery & { isBefore: number | '' }) =>
  request<Page<WebcastRow>>((api) => api.post('/live/getLiveList', { data }))

export const getWebcastForm = (liveId: string) =>
  request<DynamicFormRecord>((api) => api.get(path`/live/getFormJson/${liveId}`))

/** `formedBody` holds the answers as JSON text. */
export const submitForm = (data: { liveId: string; formId: string; formedBody: string }) =>
  request((api) => api.post('/live/addLiveSign', { data }))

/** Signs in while watching; resolves with the time of it. */
export const recordLiveSign = (data: { liveId: string; signName: string }) =>
  request<string>((api) => api.post('/recordLiveSign', { data }))

export const liveQuestion = (data: { content: string; type: 'videoLive'; videoId: string }) =>
  request((api) => api.post('/commentInfo/addCommentInfo', { data }))

export const updatePlayTime = (data: { liveId: string; requestId: string }) => {
  const cfg: RequestConfig = { ...anon, noLoginPopup: true }
  return request((api) => api.post('/live/addLiveViewTimeRecord', { data, cfg }))
}
