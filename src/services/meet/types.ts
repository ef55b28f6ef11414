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

/** The voucher of a bank transfer is uploaded, under review, refused and accepted in turn. */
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
  /** How far the meeting is, and how far this user is with her registration and its fee. */
  meetStatus?: MeetPhase
  joinStatus?: JoinStatus
  payStatus?: FeeStatus
  /** The fee in yuan. */
  money?: number | string
  /** "2": only for invited users. */
  meetType?: string
  /** "Y": users may register here. */
  showJoinBtn?: string
  /** "Y": only for signed-in users; "N": for anybody. */
  needLogin?: string
  /** The registration form, empty without one. */
  formId?: string
  /** The user's order of the fee. */
  docNo?: string
  /** Both "Y": open to the users of every hospital, not only to those of `createUser`. */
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

/** A meeting with what its order page needs. */
export type MeetForOrder = MeetInfo & {
  costDetail?: CostItem[]
  /** The accepted ways of paying, joined by ",". */
  payType?: string
  /** "Y": an invoice can be asked for. */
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
  /** Names the kind of entry to the themed pages. */
  columnId?: string
  iconUrl?: string
  resourceType?: string
  /** A webcast, a photo album or an address, as the type says. */
  skipUrl?: string
  /** "Y": only once the fee is paid. */
  needPayed?: string
  /** The place in the menu, from 1. */
  showNo?: number
}

/** One block of a meeting's page, as its organiser has laid it out; `isShow` "1" hides it. */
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

/** How a meeting's page looks. `isDefaultTheme` "否" asks for the themed page. */
export type MeetThemeForm = {
  pageConfig?: { isDefaultTheme?: string }
  templateConfig?: TemplateTile[]
}

/** What an entry without a page of its own shows: HTML, or a page inside or outside the platform. */
export type MeetResourceDetail = {
  content?: string
  isInnerH5?: boolean
  outH5Url?: string
  /** "mapSelect": `mapJson` says where the meeting takes place. */
  resourceType?: string
  mapJson?: string
}

type VenuePlace = { address?: string; lng?: number | string; lat?: number | string }

export const venuePlace = ({ mapJson }: MeetResourceDetail) => parseJson<VenuePlace>(mapJson, {})

// Experts --------------------------------------------------------------------------------------

/** An expert's appearance in one session of the programme. */
export type ExpertRow = {
  /** The expert. */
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

/** A single room, a twin room, or the other kind that the hotel itself names. */
export type RoomType = 'S' | 'D' | 'O'

/** For each kind of room: how many there are, how many are left, and the price of a night. */
export type MeetHotel = {
  id: string
  hotelName: string
  hotelLocation?: string
  /** What the organiser says about the hotels, as HTML. */
  meetNotice?: string
  /** Rooms are booked there instead. */
  thirdUrl?: string
  /** From when to when rooms can be booked. */
  openDate?: string
  endDate?: string
  /** The first day to arrive and the last one to leave. */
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

/** What was chosen on the hotel's page, for the page that books it. */
export type HotelChoice = Stay & {
  meetId: string
  hotelId: string
  /** The name of the room type. */
  roomTypes: string
  /** How many rooms. */
  selectItem: string
  totalPrice: number
  /** Who will stay there, as far as she has said it. */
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
  /** The photo to which related ones are sought, else empty. */
  imageUrl: string
}

export type Photo = { imageIndex: string; imageUrl?: string }
