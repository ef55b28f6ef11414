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

/** In the numeric flags, 2 means yes. */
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
  meetId?: string
  /** Viewers have to fill in a form first. `isFormed`: this viewer has done so. */
  isNeedForm?: number
  isFormed?: number
  isEnglish?: number
  /** "1": the app reports the viewing time. */
  isRecordViewTime?: string
  /** Viewers have to confirm every `signInterval` minutes that they are present. */
  needSign?: number
  signInterval?: number
  lastSignTime?: string
  /** "Y": viewers may ask the speaker. */
  showQuestion?: string
  /** The content of the programme tab. `sponsorUrl` is the content of the tab for the sponsors. */
  liveContent?: string
  sponsorUrl?: string
  /** JSON texts, read by `webcastCredits`: sponsors, organisers, partners and lecturers. */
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

/** A hall of a webcast. Viewers can switch between the halls. */
export type Venue = { cvName: string; cvId: string }

export type LiveDetail = {
  /** "Y" until this viewer has signed in. */
  isNeedLogin?: string
  /** "Y" until this viewer has paid. */
  isNeedPay?: string
  liveInfoModel?: Webcast
  advert?: Advert
  /** `videoId` is the main hall, `partVideo` the list of the other halls as JSON text. */
  liveGroup?: { id: string; videoId: string; partVideo?: string }
}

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

/** Returns the first sponsor. Some rows contain its name instead of JSON text. */
export const mainSponsor = ({ sponsor = '' }: Pick<WebcastRow, 'sponsor'>) =>
  parseJson(sponsor, [sponsor])[0] ?? ''

/** The start of a webcast in milliseconds, 0 if unknown. */
export const startOf = ({ liveTime = '' }: Pick<Webcast, 'liveTime'>) =>
  dayjs(liveTime.split('~')[0]?.trim() || Number.NaN).valueOf() || 0

/** Returns no halls for a webcast that belongs to no group. */
export const venuesOf = ({ liveGroup }: LiveDetail): Venue[] =>
  liveGroup
    ? [
        { cvName: '主会场', cvId: liveGroup.videoId },
        ...parseJson<Venue[]>(liveGroup.partVideo, []),
      ]
    : []

/** Visitors may watch, and so may users whose login has expired. */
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

/** Confirms that the viewer is present. Resolves with the time of the confirmation. */
export const recordLiveSign = (data: { liveId: string; signName: string }) =>
  request<string>((api) => api.post('/recordLiveSign', { data }))

export const liveQuestion = (data: { content: string; type: 'videoLive'; videoId: string }) =>
  request((api) => api.post('/commentInfo/addCommentInfo', { data }))

export const updatePlayTime = (data: { liveId: string; requestId: string }) => {
  const cfg: RequestConfig = { ...anon, noLoginPopup: true }
  return request((api) => api.post('/live/addLiveViewTimeRecord', { data, cfg }))
}
