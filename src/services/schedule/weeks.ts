import { parseJson } from '@/utils/json'
import { request, requestTypes } from '../request'
import type { DepartmentMember, DepartmentQuery } from './department'
import { post } from './post'
import type { ShiftType } from './shifts'

/** What somebody does on a day: a shift, or with the mode 3 a note. */
export type DayEntry = Pick<ShiftType, 'name' | 'color' | 'mode' | 'groupId'> & { id?: number }

/** The week of one member: what she does on each of the seven days. */
export type WeekRow = Pick<DepartmentMember, 'userId' | 'userName' | 'level'> & {
  types?: (DayEntry[] | null)[]
}

export type WeekSchedule = {
  id?: number
  startDate: string
  endDate: string
  /** The rows as JSON text; a drafted week may bring them as a list. */
  details: string | WeekRow[]
  remark?: string
  /** "Y" published, "N" a draft. */
  postStatus: string
}

export const weekRows = (week?: Pick<WeekSchedule, 'details'> | null): WeekRow[] =>
  Array.isArray(week?.details) ? week.details : parseJson(week?.details, [])

type SentWeek = WeekSchedule & { details: string }

/** A member's shifts, by day as "YYYY/MM/DD". */
export type ScheduleOverview = Record<
  string,
  (DayEntry & { time?: string; vacation?: { vacationName: string }[] })[]
>

export const GET_SCHEDULE_LIST = requestTypes<ScheduleOverview | undefined>(
  'schedule',
  'GET_SCHEDULE_LIST',
)

/** The user's own shifts, or those of the member `userId`, which the slice leaves alone. */
export const getScheduleList = (data: {
  queryStartDate: string
  queryEndDate: string
  userId?: string
}) =>
  request<ScheduleOverview | undefined>(
    (api) => api.post('/nurseScheduling/info/overview', { data }),
    data.userId ? undefined : GET_SCHEDULE_LIST,
    { record: data.queryStartDate },
  )

export const getDepUsersSchedueList = post<
  { rangeStartDate: string; rangeEndDate: string },
  WeekSchedule | undefined
>('/nurseScheduling/info/details')

/** Resolves with the id of the new record. */
export const addDepartmentSchedueList = post<SentWeek, number>('/nurseScheduling/info/add')
export const updateDepartmentSchedueList = post<SentWeek, number | undefined>(
  '/nurseScheduling/info/update',
)

export const sendScheduleNotice = post<Pick<SentWeek, 'id' | 'startDate' | 'endDate' | 'details'>>(
  '/nurseScheduling/info/sendNotice',
)

/** Resolves with a draft by the department's rules. */
export const autoSchedule = post<
  DepartmentQuery & {
    startDate: string
    endDate: string
    postStatus: 'N'
    userList: Pick<DepartmentMember, 'userId' | 'userName'>[]
  },
  WeekSchedule
>('/nurseScheduling/info/autoSchedule')

export const checkSchedule = post<object>('/nurseScheduling/info/checkSchedule')
