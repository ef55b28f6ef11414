import { parseJson } from '@/utils/json'
import { withNumbers } from '../numbers'
import type { DepartmentMember, DepartmentQuery } from './department'
import { post } from './post'
import type { ShiftType } from './shiftRecords'

/** An entry for one day: a shift, or a note if `mode` is 3. */
export type DayEntry = Pick<ShiftType, 'name' | 'color' | 'mode' | 'groupId'> & { id?: number }

/** The week of one member. `types` has the entries of each of the seven days. */
export type WeekRow = Pick<DepartmentMember, 'userId' | 'userName' | 'level'> & {
  types?: (DayEntry[] | null)[]
}

export type WeekSchedule = {
  id?: number
  startDate: string
  endDate: string
  /** The rows as JSON text. An automatic draft may contain them as a list. */
  details: string | WeekRow[]
  remark?: string
  /** "Y" published, "N" a draft. */
  postStatus: string
}

const readDay = <Entry extends DayEntry>(entries?: Entry[] | null) =>
  entries?.map((entry) => ({ ...withNumbers(entry, ['mode']), name: entry.name ?? '' })) ?? []

export function weekRows(week?: Pick<WeekSchedule, 'details'> | null): WeekRow[] {
  const rows = Array.isArray(week?.details) ? week.details : parseJson<WeekRow[]>(week?.details, [])
  return rows.map((row) => ({
    ...row,
    userId: String(row.userId),
    types: row.types?.map(readDay),
  }))
}

type SentWeek = WeekSchedule & { details: string }

/** A member's shifts for each day, written "YYYY/MM/DD". */
export type ScheduleOverview = Record<
  string,
  (DayEntry & { time?: string; vacation?: { vacationName: string }[] })[]
>

/** The shifts of the member `userId`, or the user's own. */
export const getScheduleList = post<
  { queryStartDate: string; queryEndDate: string; userId?: string },
  ScheduleOverview
>('/nurseScheduling/info/overview', (days = {}) =>
  Object.fromEntries(Object.entries(days).map(([day, entries]) => [day, readDay(entries)])),
)

export const getDepUsersSchedueList = post<
  { rangeStartDate: string; rangeEndDate: string },
  WeekSchedule | undefined
>('/nurseScheduling/info/details')

/** Resolves with the id of the new record, or with all of it. */
export const addDepartmentSchedueList = post<SentWeek, number | { id: number }>(
  '/nurseScheduling/info/add',
)
export const updateDepartmentSchedueList = post<SentWeek, number | undefined>(
  '/nurseScheduling/info/update',
)

export const sendScheduleNotice = post<Pick<SentWeek, 'id' | 'startDate' | 'endDate' | 'details'>>(
  '/nurseScheduling/info/sendNotice',
)

/** Resolves with a draft that follows the department's rules. */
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
