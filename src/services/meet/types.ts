import { parseJson } from '@/utils/json'

export type MeetPhase =
  | 'JOIN_NOT_START'
  | 'JOIN_START'
  | 'JOIN_END'
  | 'MEETING_NOT_START'
  /** Under way, and registration is still open. */
  | 'MEETING_ON_JOIN'
  | 'MEETING_ON'
  | 'MEETING_END'

/** The last four are about the voucher of a transfer: to be uploaded, under review, refused, accepted. */
type JoinStatus =
  | 'JOIN_NOT'
  | 'JOIN_OK'
  | 'JOIN_UPLOADING'
  | 'JOIN_UPLOAD_VERIFY'
  | 'JOIN_UPLOAD_VERIFY_BACK'
  | 'JOIN_UPLOAD_VERIFY_OK'

type FeeStatus = 'JOIN_PAY_NOT_START' | 'JOIN_PAY_WAIT' | 'JOIN_PAY_OK' | 'JOIN_PAY_END'

export type MeetStatus = MeetPhase | JoinStatus | FeeStatus

export type MeetInfo = {
  id: string
  meetName: string
  /** The states of the meeting, of the user's registration, and of its fee. */
  meetStatus?: MeetPhase
  joinStatus?: JoinStatus
  payStatus?: FeeStatus
  /** The fee in yuan. */
  money?: number | string
  /** "2": only for invited users. */
  meetType?: string
  /** "Y": users may register in this app. */
  showJoinBtn?: string
  /** "Y": only for signed-in users; "N": for anybody. */
  needLogin?: string
  /** The id of the registration form; empty if there is none. */
  formId?: string
  /** The user's order for the fee. */
  docNo?: string
  /** Only for users of the hospital `createUser`, unless `platformSupport` and `verifyStatus` are "Y". */
  platformSupport?: string
  verifyStatus?: string
  createUser?: string
  /** Picture addresses joined by ",". */
  headPicUrl?: string
  location?: string
  /** A short notice. */
  content?: string
  startDate?: string
  endDate?: string
  payStartDate?: string
  payEndDate?: string
  /** Why the voucher of a transfer was refused. */
  errorMsg?: string
  followCodeUrl?: string
  /** The form that holds the layout of the meeting's page. */
  themeFormId?: string
  shareTitle?: string
  shareDescription?: string
  /** When the questionnaires are open. */
  formQuestionStartDate?: string
  formQuestionEndDate?: string
}

export type CostItem = { goodsName: string; price: number | string }

export type MeetForOrder = MeetInfo & {
  costDetail?: CostItem[]
  /** The accepted ways of paying, joined by ",". */
  payType?: string
  /** "Y": the user can request an invoice. */
  hasTicketInfo?: string
  /** "NP": invoices to organisations only. */
  invoiceTypeLimit?: string
}

/** One way of taking part; `registrationType` is its name and `amount` its fee. */
export type RegistrationType = { id: string | number; registrationType: string; amount?: number }

/** An entry of the menu that the organiser has set up for a meeting. */
export type MeetResource = {
  id: string
  title?: string
  columnName?: string
  subColumnName?: string
  /** The kind of entry, which the themed pages need. */
  columnId?: string
  iconUrl?: string
  resourceType?: string
  /** The id of a webcast or of a photo album, or a URL: `resourceType` decides. */
  skipUrl?: string
  /** "Y": opens only if the fee is paid. */
  needPayed?: string
  /** The position in the menu, from 1. */
  showNo?: number
}

/** A block of a meeting's page, as its organiser has designed it. `isShow` "1" hides it. */
export type TemplateTile = {
  id: string
  /** The pictures and facts at the top, or an entry of the menu. */
  is: 'banner' | 'lineBlock'
  props?: Partial<MeetResource> &
    MeetResourceDetail & {
      imgSrc?: string
      isShow?: string
      /** The width in twenty-fourths of the page. */
      col?: number | string
      margin?: number | string
      borderSize?: number | string
    }
}

/** The design of a meeting's page. `isDefaultTheme` "否": the themed page is shown. */
export type MeetThemeForm = {
  pageConfig?: { isDefaultTheme?: string }
  templateConfig?: TemplateTile[]
}

/** The content of a menu entry: HTML, a web page of the platform (`isInnerH5`) or another page. */
export type MeetResourceDetail = {
  content?: string
  isInnerH5?: boolean
  outH5Url?: string
  /** "mapSelect": `mapJson` contains the place of the meeting. */
  resourceType?: string
  mapJson?: string
}

type VenuePlace = { address?: string; lng?: number | string; lat?: number | string }

export const venuePlace = ({ mapJson }: MeetResourceDetail) => parseJson<VenuePlace>(mapJson, {})

// Experts --------------------------------------------------------------------------------------

/** An expert's appearance in one session of the programme. */
export type ExpertRow = {
  /** The id of the expert. An expert with several sessions has several rows. */
  id: string
  expertName: string
  headPortait?: string
  workUnit?: string
  scheduleId: string
  scheduleStartTime?: string
  venueName?: string
  venueLocation?: string
  venueDate?: string
}

export type ExpertDetail = {
  expertName: string
  headPortait?: string
  workUnit?: string
  /** HTML. */
  briefIntroduction?: string
}

/** A talk, or a session to chair. */
export type ExpertTask = {
  id: string
  startTime: string
  endTime?: string
  /** "Y": the expert chairs. */
  isLead?: string
  roleName?: string
  venueName?: string
  venueLocation?: string
  teachingTitle?: string
  unitName?: string
}

// Hotels ---------------------------------------------------------------------------------------

/** "S" a single room, "D" a twin room, "O" another kind, which the hotel names itself. */
export type RoomType = 'S' | 'D' | 'O'

/** `singleNum` is the number of single rooms, and `sleftNum` how many of them are left. */
export type MeetHotel = {
  id: string
  hotelName: string
  hotelLocation?: string
  /** The organiser's notes about the hotels, as HTML. */
  meetNotice?: string
  /** The address of another website, where rooms are booked instead. */
  thirdUrl?: string
  /** Rooms can be booked from `openDate` to `endDate`. */
  openDate?: string
  endDate?: string
  /** The first day of arrival and the last day of departure. */
  inDate?: string
  outDate?: string
  singleNum?: number
  singleDesc?: string
  sleftNum?: number
  singlePrice?: number
  doubleNum?: number
  doubleDesc?: string
  dleftNum?: number
  doublePrice?: number
  otherName?: string
  otherNum?: number
  otherDesc?: string
  oleftNum?: number
  otherPrice?: number
}

type Stay = { hotelName: string; roomType: RoomType; inDate: string; outDate: string }

/** The user's choice on the hotel's page, for the booking page. */
export type HotelChoice = Stay & {
  meetId: string
  hotelId: string
  /** The name of the room type. */
  roomTypes: string
  /** How many rooms. */
  selectItem: string
  totalPrice: number
  /** The guest, if the user has already entered one. */
  guest?: Guest
}

export type Guest = { userName: string; cellPhone: string; remarks?: string }

export type HotelBooking = Stay & Guest & { meetId: string; hotelId: string; withOthers: 'N' }

export type BookedRoom = Stay & { hotelId: string; userName: string; cellPhone: string }

// The photo album ------------------------------------------------------------------------------

export type PhotoAlbum = {
  /** The address of the cover. */
  mainKv?: string
  liveName?: string
  sponsor?: string
  startDate?: string
  endDate?: string
}

export type AlbumTimeRange = { detailInfoId: string; startTime: string; endTime: string }

export type PhotoFilter = {
  detailInfoId?: string
  /** "1" oldest first, "2" newest first. */
  orderBy: string
  /** The hall, or "全部". */
  imageTag: string
  /** To search for photos of the people in one photo: the address of that photo. Otherwise empty. */
  imageUrl: string
}

export type Photo = { imageIndex: string; imageUrl?: string }
