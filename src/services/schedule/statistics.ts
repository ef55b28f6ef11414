import { withNumbers } from '../numbers'
import { asList } from '../page'
import { post, postForList } from './post'

/** Two days, written "YYYY/MM/DD". */
export type StatisticsRange = { rangeStartDate: string; rangeEndDate: string }

type Person = { userId: string; userName: string }

// The user's own -------------------------------------------------------------------------------

/** In hours: worked, added, deducted, and the balance that has built up. */
export type PersonalData = { manHour: number; add: number; minus: number; deposit: number }
type ShiftTypeHours = { name: string; num: number; manHour: number; percent: number }

export const getPersonalData = post<StatisticsRange, PersonalData>(
  '/nurseScheduling/statistics/getPersonalData',
)
export const getPersonClassTypeList = postForList<StatisticsRange, ShiftTypeHours>(
  '/nurseScheduling/statistics/getPersonClassTypeList',
)

// The department's: a row for each member, with the same columns in every row ------------------

type ShiftCounts = Person & { typeList: { name: string; num: number }[] }
type WishCounts = Person & {
  /** All wishes that came true. */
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

/** Who has nothing to count may come without a list. */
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
/** The most hours first. */
export const getManHourList = postForList<StatisticsRange, HoursRank>(
  '/nurseScheduling/statistics/getManHourList',
)

// The report of a month ------------------------------------------------------------------------

export type MonthlyHoursRecord = {
  id: number
  userName: string
  /** Without the three that follow. */
  normalHours?: number
  overtimeDays?: number
  /** Work beyond the end of a shift. */
  delayedHours?: number
  /** Weekends worked through. */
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

// Files, which the server sends by mail --------------------------------------------------------

type Export = StatisticsRange & { email: string }

export const exportClassTypeList = post<Export>('/nurseScheduling/export/exportClassTypeList')
export const exportExpectTypeList = post<Export>('/nurseScheduling/export/exportExpectTypeList')
export const exportManHourList = post<Export>('/nurseScheduling/export/exportManHourList')
export const exportMonthlyHoursReport = post<Export>(
  '/nurseScheduling/export/exportMonthlyHoursReport',
)
export const exportOvertimeList = post<Export>('/nurseScheduling/export/exportOvertimeList')
export const exportVacationList = post<Export>('/nurseScheduling/export/exportVacationList')
