import { createReducer } from '@reduxjs/toolkit'
import type { ApiClient, RequestConfig } from '@/api/client'
import { isUnanswered } from '@/api/failure'
import { path } from '@/utils/path'
import type { DynamicFormRecord } from './formRecord'
import type { BannerItem } from './home'
import type {
  AlbumTimeRange,
  BookedRoom,
  ExpertDetail,
  ExpertRow,
  ExpertTask,
  HotelBooking,
  HotelChoice,
  MeetForOrder,
  MeetHotel,
  MeetInfo,
  MeetResource,
  MeetResourceDetail,
  Photo,
  PhotoAlbum,
  PhotoFilter,
  RegistrationType,
} from './meet.types'
import { asList, asPage, type DataScope, type Page, type PageQuery } from './page'
import { existingOrder, type Order, type WxPayParams } from './payment'
import { actionCreator, request, requestTypes } from './request'
import type { InvoiceTitleRecord } from './user'

type MeetState = {
  /** The meeting being shown. */
  detail: Partial<MeetInfo>
  /** The room being booked. */
  orderinfo: Partial<HotelChoice>
}
const initialState: MeetState = { detail: {}, orderinfo: {} }

const GET_MEET_DETAIL = requestTypes<MeetInfo>('meet', 'GET_MEET_DETAIL')
const HOTEL_ORDERINFO = actionCreator<{ choice: HotelChoice }>('meet', 'Hotel_ORDERINFO')

/** `isBefore`: 2 still to come, 1 ended, empty for all. */
type MeetQuery = Partial<PageQuery> & { isBefore?: number | ''; dataType?: DataScope }

export const getMeetList = (query: MeetQuery) => {
  const data = { pageIndex: 1, pageSize: 3, ...query }
  return request<Page<MeetInfo>>((api) => api.post('/meetInfo/meetInfos', { data }))
}

export const getBannerList = () =>
  request((api) => api.get<BannerItem[]>('/meetInfo/banners/meet').then(asList))

export const getMeetInfo = (id: string) =>
  request((api) => api.get(path`/meetInfo/getMeetInfoById/${id}`), GET_MEET_DETAIL, { record: id })

export const getMeetDetailList = (meetId: string) =>
  request((api) =>
    api.get<MeetResource[]>(path`/meetInfo/getMeetResourceList/${meetId}`).then(asList),
  )

export const getMeetDetailItem = (id: string, cfg?: RequestConfig) =>
  request<MeetResourceDetail>((api) =>
    api.get(path`/meetInfo/getMeetResourceDetail/${id}`, { cfg }),
  )

/** Resolves with the address of the picture, empty without a certificate. */
export const createCert = (meetId: string) =>
  request<string>((api) => api.get(path`/meetInfo/downloadMeetCertPdf/${meetId}`))

// Taking part ----------------------------------------------------------------------------------

/** What `checkLogin` resolves with when nobody is signed in. */
export const SIGNED_OUT = 89

export const checkLogin = () => request<number>((api) => api.get('/checkToken'))

/** Whether the user is invited to a meeting that is not for everybody. */
export const checkWhiteUser = (meetId: string) =>
  request(async (api) => (await api.get(path`/meetInfo/checkUser/${meetId}`)) === true)

export const getMeetRegistrationtype = (meetId: string) =>
  request((api) =>
    api
      .get<RegistrationType[]>(path`/meetRegistrationtype/getRegistrationtypes/${meetId}`)
      .then(asList),
  )

export const getMeetDynamicForm = (meetId: string) =>
  request<DynamicFormRecord>((api) => api.get(path`/meetInfo/getMeetDynamicForm/${meetId}`))

/** `joinStatus`: 1 registers, 2 cancels. */
export const joinMeet = (
  meetId: string,
  joinStatus: 1 | 2,
  { registrationType }: { registrationType?: string | number },
) => {
  const data = { meetId, joinStatus, registrationType }
  return request((api) =>
    api.post('/meetInfo/joinMeet', { data }).catch(async (failure) => {
      // Only the answer may have been lost; the meeting itself says what came of it.
      const meeting = isUnanswered(failure) ? await readMeeting(api, meetId) : undefined
      const isJoined = meeting?.joinStatus && meeting.joinStatus !== 'JOIN_NOT'
      if (!meeting || !isJoined === (joinStatus === 1)) throw failure
    }),
  )
}

const readMeeting = (api: ApiClient, id: string) =>
  api.get<MeetInfo>(path`/meetInfo/getMeetInfoById/${id}`).catch(() => undefined)

export const meetSignIn = (data: {
  meetId: string
  meetName: string
  userName: string
  cellPhone: string
  /** The handwritten signature. */
  signInImg?: string
}) =>
  request<{ ok?: boolean; msg?: string }>((api) =>
    api.post('/meetSign/addSignByHand', { data, cfg: { auth: 'anon' } }),
  )

// Fee and invoice ------------------------------------------------------------------------------

export const getMeetInfoForOrder = (id: string) =>
  request<MeetForOrder>((api) => api.get(path`/meetInfo/getMeetInfoForOrder/${id}`))

/** Sends the addresses of the uploaded receipt and of the proof of being a student. */
export const uploadJoinReceipt = (
  fileReceipt: string,
  meetId: string,
  studentProofUrl?: string,
) => {
  const data = { fileReceipt, meetId, studentProofUrl }
  return request((api) => api.post('/meetInfo/uploadJoinReceipt', { data }))
}

/** Stores the answers of the registration or invoice form, given as JSON text. */
export const addMeetTransferInvoice = (meetId: string, formData: string) =>
  request((api) => api.post('/meetInfo/addMeetTransferInvoice', { data: { meetId, formData } }))

export const findInvoiceTitles = (param: string) =>
  request((api) =>
    api.post<InvoiceTitleRecord[]>('/meetInfo/findInvoiceTitles', { data: { param } }).then(asList),
  )

// Questionnaires -------------------------------------------------------------------------------

/** Rejects when the user may not answer, and says why. */
export const checkQuestionnaire = (meetId: string, formId: string) =>
  request((api) => api.post('/question/getQuestionnaire', { data: { meetId, formId } }))

export const getMeetQuestionnaireByformId = (meetId: string, formId: string) =>
  request<DynamicFormRecord>((api) =>
    api.get(path`/question/getMeetQuestionnaire/${meetId}/${formId}`),
  )

export const submitQuestionnaire = (
  meetId: string,
  isSub: number,
  formId: string,
  answers: Record<string, unknown>,
) => {
  // A question may be called "meetId", too; it must not send the answers elsewhere.
  const data = { ...answers, meetId, formId, isSub, formData: JSON.stringify(answers) }
  return request((api) => api.post('/question/submitQuestionnaire', { data }))
}

// Experts --------------------------------------------------------------------------------------

type ExpertQuery = {
  meetId: string
  needSchedule: 'Y'
  param: string
  /** A day such as "05月12日", or "全部". */
  startTime: string
}
type ExpertAtMeet = { expertId: string; meetId: string }

export const getMeetExpertList = (data: ExpertQuery) =>
  request((api) => api.post<Page<ExpertRow>>('/meetExpertInfo/list', { data }).then(asPage))

export const getExpertDetail = (data: ExpertAtMeet) =>
  request<ExpertDetail>((api) => api.post('/meetExpertInfo/getObject', { data }))

/** The sessions that the expert chairs. */
export const getExpertPreside = (data: ExpertAtMeet) =>
  request((api) => api.post<ExpertTask[]>('/meetExpertInfo/unitInfo', { data }).then(asList))

/** The talks that the expert gives. */
export const getExpertSchedule = (data: ExpertAtMeet) =>
  request((api) =>
    api.post<ExpertTask[]>('/meetExpertSchedule/getScheduleList', { data }).then(asList),
  )

// Hotels ---------------------------------------------------------------------------------------

export const getHotelBaseList = (meetId: string) =>
  request((api) =>
    api.post<MeetHotel[]>('/meetHotel/getHotelBaseList', { data: { meetId } }).then(asList),
  )

/** With `payStatus` 2: the rooms that the user has paid for. */
export const getMyHotel = (data: { payStatus: number; meetId: string }) =>
  request((api) => api.post<BookedRoom[]>('/meetHotel/myHotel', { data }).then(asList))

export const setOrderinfoParams = (choice: HotelChoice) => HOTEL_ORDERINFO({ choice })

export const getHotelpay = (data: HotelBooking) =>
  request((api) =>
    api.post<Order>('/meetHotel/addMeetHotelDetail', { data }).catch(existingOrder('oldOrderInfo')),
  )

export const getHotelWxPayInfo = (docNo: string, openid?: string) =>
  request<WxPayParams>((api) => api.get(path`/meetHotel/pay/${docNo}/${openid || 'APP'}`))

// The photo album ------------------------------------------------------------------------------

export const getMeetPhotoInfo = (id: string) =>
  request<PhotoAlbum>((api) => api.get(path`/live/queryLiveInfo/${id}`))

export const getDetailInfoByInfoId = (id: string) =>
  request((api) => api.get<AlbumTimeRange[]>(path`/live/getDetailInfoByInfoId/${id}`).then(asList))

/** The halls in which photos of a time range were taken. */
export const getTagsByDetailInfoId = (detailInfoId: string) =>
  request((api) =>
    api.get<string[]>(path`/live/getTagsByDetailInfoId/${detailInfoId}`).then(asList),
  )

/** With `isFace`: the photos that show the people of the filter's photo. */
export const getMeetPhotoList = (
  data: PhotoFilter & PageQuery & { liveId: string },
  isFace = false,
) =>
  request<Page<Photo>>((api) =>
    api.post(isFace ? '/live/getImageInfoDetailOfFace' : '/live/queryLiveImage', { data }),
  )

export const meet = createReducer(initialState, (on) => {
  on.addCase(GET_MEET_DETAIL.request, (state, { isAnother }) => {
    if (isAnother) state.detail = {}
  })
  on.addCase(GET_MEET_DETAIL.success, (state, { result }) => {
    state.detail = result ?? {}
  })
  on.addCase(HOTEL_ORDERINFO, (state, { choice }) => {
    state.orderinfo = choice
  })
})
