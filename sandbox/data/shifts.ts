/*
 * Holds the sample data of the duty roster: shifts, their groups, combinations, the rotation,
 * kinds of leave and settings. The parts refer to each other by number: a shift names its group,
 * while combinations and the rotation name shifts. Change an id in all these places at once.
 */
import type { LeaveType, ScheduleSettings } from '@/services/schedule/department'
import type { ShiftCombination, ShiftType, ShiftTypeGroup } from '@/services/schedule/shiftRecords'

/**
 * `endAlternate` is set if the end falls on the next day, as in a shift from 16:00 to 00:00.
 */
type Clock = { start: string; end: string; endAlternate?: 1 }

/**
 * Returns JSON text. `duration` is not calculated from the ranges, so keep them in step:
 * 08:00-12:00 and 14:00-18:00 make 8 hours.
 */
const time = (duration: number, ...ranges: Clock[]) =>
  JSON.stringify({
    duration,
    timeRange: ranges.map(({ start, end, endAlternate = 0 }) => ({
      start,
      end,
      startAlternate: 0,
      endAlternate,
    })),
  })

export const shiftTypes: ShiftType[] = [
  {
    id: 1,
    name: '白班',
    time: time(8, { start: '08:00', end: '12:00' }, { start: '14:00', end: '18:00' }),
    color: '#00CBCB',
    mode: 0,
    groupId: 1,
  },
  {
    id: 2,
    name: '主班',
    time: time(8, { start: '08:00', end: '16:00' }),
    color: '#1E6FFF',
    mode: 0,
    groupId: 1,
  },
  {
    id: 3,
    name: '小夜',
    time: time(8, { start: '16:00', end: '00:00', endAlternate: 1 }),
    color: '#6D7BFF',
    mode: 0,
    groupId: 1,
  },
  {
    id: 4,
    name: '休息',
    time: time(8, { start: '08:00', end: '16:00' }),
    color: '#000000',
    mode: 1,
    groupId: 1,
  },
  {
    id: 5,
    name: '节日值班',
    time: time(12, { start: '08:00', end: '20:00' }),
    color: '#FF1500',
    mode: 0,
    groupId: 2,
  },
]

/**
 * The groups are deliberately not sorted by id, and group 3 has no shifts.
 */
export const shiftGroups: Omit<ShiftTypeGroup, 'types'>[] = [
  { id: 2, name: '节假日班种', isEnable: 'N' },
  { id: 1, name: '常规班种', isEnable: 'Y' },
  { id: 3, name: '备用', isEnable: 'N' },
]

/**
 * `typeIds` is JSON text. Order and repetition count: the first one has shift 1 twice, then 2, 3
 * and 4.
 */
export const combinations: ShiftCombination[] = [
  { id: 1, typeIds: '[1,1,2,3,4]' },
  { id: 2, typeIds: '[3,3,4,4]' },
]

/**
 * The ids of the shifts that a nurse works one day after the other. Each nurse starts at another position, so
 * that two neighbours in the list never have the same shift.
 */
export const rotation = [1, 2, 1, 3, 4, 1, 4]

export const leaveTypes: LeaveType[] = [
  { id: 1, name: '年假', description: '工作满一年后可休，需提前一周申请' },
  { id: 2, name: '病假', description: '附医院证明' },
  { id: 3, name: '事假', description: '每次不超过三天' },
]

/**
 * `alertsDateTime` is JSON inside a text.
 */
export const settings: ScheduleSettings = {
  mode: '0',
  firstDayOfCycle: 'MONDAY',
  workTimeUnit: '0',
  cycleWorkingHour: 40,
  dailyWorkingHour: 8,
  isOvertimeDeductionIncludedInBalance: 'Y',
  isOvertimeDeductionAccurateToMinute: 'N',
  alertsEnable: 'Y',
  alertsDateTime: '{"下周期开始前1日":"18:00"}',
}
