import { asPage, type Page, type PageQuery } from '../page'
import { type ById, post } from './post'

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
  /** "Y" once the wish is in the schedule. */
  status?: string
}

type DayRange = { startDate: string; endDate: string }

/** Loads the user's wishes. The server may also send those of colleagues. */
export const getWashScheduleList = post<
  PageQuery & DayRange & { expectationQueryType: 0 },
  Page<ScheduleWish>
>('/nurseScheduling/expectation/list', asPage)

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

/** Puts wishes into the schedule. `ids` contains their ids, joined by ",". */
export const fillWishList = post<DayRange & { ids: string }>('/nurseScheduling/expectation/fill')
