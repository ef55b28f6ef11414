import { withNumbers } from '../numbers'
import { asList } from '../page'
import { post, postForList } from './post'

/** Two days, written "YYYY/MM/DD". */
export type StatisticsRange = { rangeStartDate: string; rangeEndDate: string }

type Person = { userId: string; userName: string }

// Statistics of the user -----------------------------------------------------------------------

/** In hours: worked, added, deducted, and the balance so far. */
export type PersonalData = { manHour: number; add: number; minus: number; deposit: number }
type ShiftTypeHours = { name: string; num: number; manHour: number; percent: number }

export const getPersonalData = post<StatisticsRange, PersonalData>(
  '/nurseScheduling/statistics/getPersonalData',
)
export const getPersonClassTypeList = postForList<StatisticsRange, ShiftTypeHours>(
  '/nurseScheduling/statistics/getPersonClassTypeList',
)

// Statistics of the department: a row for each member, all with the same columns ---------------

type ShiftCounts = Person & { typeList: { name: string; num: number }[] }
type WishCounts = Person & {
  /** The number of all wishes that were granted. */
  passCount: number
  typeList: { typeName: string; num: number }[]
}
type LeaveHours = Person & {
  manHour: number
  dayNum: number
  typeList: { vacationName: string; manHour: number }[]
}
type OvertimeHours = Person & { add: number; minus: number; total: number }
export type HoursRank = { userName: string; manHour: number; headimgurl?: string }

/** The list may be missing for a member without entries. */
const readCounts = <Row extends { typeList: unknown[] }>(row: Row) => ({
  ...row,
  typeList: asList(row.typeList),
})

export const getClassesList = postForList<StatisticsRange, ShiftCounts>(
  '/nurseScheduling/statistics/getClassTypeList',
  readCounts,
)
export const getExpectationList = postForList<StatisticsRange, WishCounts>(
  '/nurseScheduling/statistics/getExpectTypeList',
  readCounts,
)
export const getHolidayList = postForList<StatisticsRange, LeaveHours>(
  '/nurseScheduling/statistics/getVacationList',
  readCounts,
)
export const getOvertimeList = postForList<StatisticsRange, OvertimeHours>(
  '/nurseScheduling/statistics/getOvertimeList',
)
/** The list begins with the member who worked most hours. */
export const getManHourList = postForList<StatisticsRange, HoursRank>(
  '/nurseScheduling/statistics/getManHourList',
)

// The report of a month ------------------------------------------------------------------------

export type MonthlyHoursRecord = {
  id: number
  userName: string
  /** Without overtime, delayed hours and weekends. */
  normalHours?: number
  overtimeDays?: number
  /** Work beyond the end of a shift. */
  delayedHours?: number
  /** The number of whole weekends that the nurse has worked. */
  consecutiveWeekendCount?: number
  requiredHours?: number
  vacationRemark?: string
  remark?: string
}

export const getMonthlyHoursReport = postForList<StatisticsRange, MonthlyHoursRecord>(
  '/nurseScheduling/statistics/getMonthlyHoursReport',
  (row) => withNumbers(row, ['requiredHours']),
)
export const recalculateMonthlyHoursReport = post<StatisticsRange>(
  '/nurseScheduling/statistics/recalculateMonthlyHoursReport',
)
export const updateMonthlyHoursReport = post<Omit<MonthlyHoursRecord, 'userName'>>(
  '/nurseScheduling/statistics/updateMonthlyHoursReport',
)

// Exports, which the server sends by email -----------------------------------------------------

type Export = StatisticsRange & { email: string }

export const exportClassTypeList = post<Export>('/nurseScheduling/export/exportClassTypeList')
export const exportExpectTypeList = post<Export>('/nurseScheduling/export/exportExpectTypeList')
export const exportManHourList = post<Export>('/nurseScheduling/export/exportManHourList')
export const exportMonthlyHoursReport = post<Export>(
  '/nurseScheduling/export/exportMonthlyHoursReport',
)
export const exportOvertimeList = post<Export>('/nurseScheduling/export/exportOvertimeList')
export const exportVacationList = post<Export>('/nurseScheduling/export/exportVacationList')
