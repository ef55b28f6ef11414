import dayjs from 'dayjs'
import type { Page, PageQuery } from '../page'
import { request, requestTypes } from '../request'
import { post } from './post'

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

export const dayKey = (date: string) => dayjs(date).format('YYYY/MM/DD')

export const byDay = (wishes: ScheduleWish[]): Record<string, ScheduleWish> =>
  Object.fromEntries(wishes.map((wish) => [dayKey(wish.date), wish]))

export const GET_WASH_SCHEDULE_LIST = requestTypes<Page<ScheduleWish>>(
  'schedule',
  'GET_WASH_SCHEDULE_LIST',
)
export const ADD_WISH = requestTypes<ScheduleWish[] | undefined>('schedule', 'ADD_WISH')
export const UPDATE_WISH = requestTypes<unknown, { wish: ScheduleWish }>('schedule', 'UPDATE_WISH')
export const DELETE_WISH = requestTypes<unknown, { date?: string }>('schedule', 'DELETE_WISH')

/** The user's own wishes. */
export const getWashScheduleList = (data: PageQuery & DayRange & { expectationQueryType: 0 }) =>
  request(
    (api) => api.post('/nurseScheduling/expectation/list', { data }),
    GET_WASH_SCHEDULE_LIST,
    { record: data.startDate },
  )

/** Those of the whole department. */
export const getDepUsersWashScheduleList = post<DayRange, Page<ScheduleWish>>(
  '/nurseScheduling/expectation/list',
)

/** Resolves with a wish for each day of the range. */
export const addWashScheduleList = (data: Partial<ScheduleWish>) =>
  request((api) => api.post('/nurseScheduling/expectation/add', { data }), ADD_WISH)

export const updateWashScheduleList = (wish: ScheduleWish) => {
  const { date, ...data } = wish
  return request((api) => api.post('/nurseScheduling/expectation/update', { data }), UPDATE_WISH, {
    wish,
  })
}

/** With its date, the wish is gone from the slice, too. */
export const deleteWashScheduleList = ({
  date,
  id,
}: Pick<ScheduleWish, 'id'> & { date?: string }) =>
  request((api) => api.post('/nurseScheduling/expectation/delete', { data: { id } }), DELETE_WISH, {
    date,
  })

/** Puts wishes into the schedule: their ids, joined by ",". */
export const fillWishList = post<DayRange & { ids: string }>('/nurseScheduling/expectation/fill')
