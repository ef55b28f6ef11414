import type { ApprovalNode, ApprovalRow } from '@/services/schedule/applications'
import type { ScheduleRule } from '@/services/schedule/department'
import type { MonthlyHoursRecord } from '@/services/schedule/statistics'
import type { DayEntry, WeekSchedule } from '@/services/schedule/weeks'
import type { ScheduleWish } from '@/services/schedule/wishes'
import { addDays, daysBetween } from '@/utils/days'
import { now } from './clock'
import * as samples from './data/shifts'
import { Refusal } from './routes'
import { type User, wardOf } from './users'

export type Entry = DayEntry & { vacation?: { vacationName: string }[] }

/** An application for leave, overtime or another shift, with the users who are involved. */
export type Application = {
  row: ApprovalRow
  userId: string
  /** The colleague who decides on a swap of shifts. Head nurses decide on all other applications. */
  targetUserId?: string
  decidedBy?: string
  nodes: ApprovalNode[]
}

type WeekRecord = Pick<WeekSchedule, 'startDate' | 'endDate' | 'postStatus'> & { id: number }

const mondayOfThisWeek = () => {
  const today = now()
  return addDays(today.format('YYYY/MM/DD'), -((today.day() + 6) % 7))
}

function createWard(members: User[]) {
  const start = addDays(mondayOfThisWeek(), -35)
  const plan = new Map<string, Entry[]>()
  for (const [place, { info }] of members.entries()) {
    for (let day = 0; day < 42; day++) {
      const id = samples.rotation[(place + day) % samples.rotation.length]
      const shift = samples.shiftTypes.find((type) => type.id === id)
      if (shift) plan.set(`${info.userId} ${addDays(start, day)}`, [shift])
    }
  }
  return {
    ...structuredClone({ ...samples }),
    order: members.map(({ info }) => info.userId),
    /** The shifts of each nurse on each day. The keys are "userId day". */
    plan,
    weeks: Array.from({ length: 6 }, (_, week): WeekRecord => {
      const startDate = addDays(start, week * 7)
      return { id: week + 1, startDate, endDate: addDays(startDate, 6), postStatus: 'Y' }
    }),
    /** Wishes for next week, which has no plan yet. */
    wishes: members.slice(0, 4).map(({ info: { userId, userName } }, place): ScheduleWish => {
      const { id: typeId, name: typeName, time } = samples.shiftTypes[3 - place] ?? {}
      const date = addDays(start, 42 + Math.floor(place / 2))
      const remark = place % 2 ? '' : '孩子开家长会'
      return { id: place + 1, userId, userName, date, typeId, typeName, time, remark, status: 'N' }
    }),
    applications: [] as Application[],
    rules: [] as ScheduleRule[],
    /** The monthly reports with the corrections of the head nurses, by the first day of the month. */
    reports: new Map<string, MonthlyHoursRecord[]>(),
  }
}

type Ward = ReturnType<typeof createWard> & { members: User[] }

const wards = new Map<string, ReturnType<typeof createWard>>()

/** Returns the schedule of the user's ward. */
export function scheduleOf(user: User): Ward {
  const members = wardOf(user)
  const name = `${user.info.hospital} ${user.info.branch}`
  const ward = wards.get(name) ?? createWard(members)
  wards.set(name, ward)
  const placeOf = ({ info }: User) => ward.order.indexOf(info.userId)
  return Object.assign(ward, { members: members.sort((a, b) => placeOf(a) - placeOf(b)) })
}

/** Returns the schedule of the user's ward for a change. Throws unless the user is a head nurse. */
export function editableScheduleOf(user: User): Ward {
  if (!user.isHeadNurse) throw new Refusal('您不是排班管理员，无法操作')
  return scheduleOf(user)
}

export const nextId = (rows: { id: number }[]) => Math.max(0, ...rows.map(({ id }) => id)) + 1

/** All days from `start` to `end`, including both. */
export function daysOf(start: string, end: string): string[] {
  const length = daysBetween(start, end) + 1
  // Nobody plans for more than ten years, and an endless list would crash the platform.
  if (!(length <= 3660)) throw new Refusal('日期有误')
  return Array.from({ length: Math.max(length, 0) }, (_, count) => addDays(start, count))
}

export const entriesOn = ({ plan }: Ward, userId: string, day: string) =>
  plan.get(`${userId} ${day}`) ?? []

export const setEntries = ({ plan }: Ward, userId: string, day: string, entries: Entry[]) =>
  plan.set(`${userId} ${day}`, entries)

/** The shifts that nurses see in their calendars. A week that is still a draft has none. */
export function publishedOn(ward: Ward, userId: string, day: string): Entry[] {
  const week = ward.weeks.findLast(({ startDate, endDate }) => startDate <= day && day <= endDate)
  return week?.postStatus === 'Y' ? entriesOn(ward, userId, day) : []
}
