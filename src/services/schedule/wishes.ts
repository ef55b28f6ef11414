import { asPage, type Page, type PageQuery } from '../page'
import { type ById, post } from './post'

/** The shift that a member would like to have on a day. */
export type ScheduleWish = {
  id: number
  userId?: string
  userName?: string
  date: string
  startDate?: string
  endDate?: string
  typeId?: number
  typeName?: string
  /** A `ShiftTime` as JSON text. */
  time?: string
  remark?: string
  /** "Y" once it stands in the schedule. */
  status?: string
}

type DayRange = { startDate: string; endDate: string }

/** The user's own wishes; those of colleagues may be among them. */
export const getWashScheduleList = post<
  PageQuery & DayRange & { expectationQueryType: 0 },
  Page<ScheduleWish>
>('/nurseScheduling/expectation/list', asPage)

/** Those of the whole department. */
export const getDepUsersWashScheduleList = post<DayRange, Page<ScheduleWish>>(
  '/nurseScheduling/expectation/list',
  asPage,
)

/** Resolves with a wish for each day of the range. */
export const addWashScheduleList = post<Partial<ScheduleWish>, ScheduleWish[]>(
  '/nurseScheduling/expectation/add',
)

const change = post<Omit<ScheduleWish, 'date'>>('/nurseScheduling/expectation/update')
export const updateWashScheduleList = ({ date: _, ...wish }: ScheduleWish) => change(wish)

export const deleteWashScheduleList = post<ById>('/nurseScheduling/expectation/delete')

/** Puts wishes into the schedule: their ids, joined by ",". */
export const fillWishList = post<DayRange & { ids: string }>('/nurseScheduling/expectation/fill')
