/*
 * Reads and writes the plan of the ward week by week. The entries are kept by user and day, while
 * `ward.weeks` holds only the range and the `postStatus` of each week, so the routes have to keep
 * both in step. Adding and updating share `writeWeek` for the entries and then handle the record
 * themselves. `autoSchedule` only proposes a week: it stores nothing until the client sends the
 * result back to be added or updated.
 */
import {
  type addDepartmentSchedueList,
  type autoSchedule,
  type getDepUsersSchedueList,
  type getScheduleList,
  type updateDepartmentSchedueList,
  type WeekSchedule,
  weekRows,
} from '@/services/schedule/weeks'
import { found, Refusal, type Reply, userRoutes } from '../../routes'
import type { User } from '../../users'
import {
  daysOf,
  type Entry,
  editableScheduleOf,
  entriesOn,
  nextId,
  publishedOn,
  scheduleOf,
  setEntries,
} from '../../ward'

/** Puts the rows of a week into the plan. */
function writeWeek(user: User, week: WeekSchedule) {
  const ward = editableScheduleOf(user)
  const days = daysOf(week.startDate, week.endDate)
  for (const { userId, types = [] } of weekRows(week)) {
    // Types belong to days by position: `types[0]` is for the start date. A day without a list is
    // set to an empty one, so a shorter `types` empties the rest of the range for that user.
    for (const [place, day] of days.entries()) setEntries(ward, userId, day, types[place] ?? [])
  }
}

export const weeks = userRoutes({
  'POST /nurseScheduling/info/overview': ({ user, body }): Reply<typeof getScheduleList> => {
    const ward = scheduleOf(user)
    const days = daysOf(body.queryStartDate, body.queryEndDate).map((day) => {
      const entries: Entry[] = publishedOn(ward, body.userId ?? user.info.userId, day)
      return [day, entries] as const
    })
    // Days without published entries get no key in the reply.
    return Object.fromEntries(days.filter(([, entries]) => entries.length))
  },

  /** Returns rows even if the week has no record yet. */
  'POST /nurseScheduling/info/details': ({ user, body }): Reply<typeof getDepUsersSchedueList> => {
    const ward = scheduleOf(user)
    const { rangeStartDate: startDate, rangeEndDate: endDate } = body
    // Both ends must match, so a week that merely overlaps the range is not used.
    const week = ward.weeks.find((one) => one.startDate === startDate && one.endDate === endDate)
    const rows = ward.members.map(({ info: { userId, userName, level } }) => ({
      userId,
      userName,
      level,
      types: daysOf(startDate, endDate).map((day) => entriesOn(ward, userId, day)),
    }))
    // Without a record, the reply has no id and an empty `postStatus`. The rows travel as a JSON
    // string inside the reply.
    return { ...(week ?? { startDate, endDate, postStatus: '' }), details: JSON.stringify(rows) }
  },

  'POST /nurseScheduling/info/add': ({ user, body }): Reply<typeof addDepartmentSchedueList> => {
    const ward = editableScheduleOf(user)
    const { startDate, endDate, postStatus } = body
    // This check has to come before `writeWeek`, so that a refused request leaves the plan as it
    // was.
    if (ward.weeks.some((week) => week.startDate === startDate && week.endDate === endDate)) {
      throw new Refusal('该周期已有排班')
    }
    writeWeek(user, body)
    const id = nextId(ward.weeks)
    ward.weeks.push({ id, startDate, endDate, postStatus })
    return id
  },

  /** Returns how many records were changed. */
  'POST /nurseScheduling/info/update': ({
    user,
    body,
  }): Reply<typeof updateDepartmentSchedueList> => {
    // The record is looked up first, so that no entries are written for an id that has no week.
    const week = found(editableScheduleOf(user).weeks.find(({ id }) => id === body.id))
    writeWeek(user, body)
    week.postStatus = body.postStatus
    return 1
  },

  'POST /nurseScheduling/info/sendNotice': ({ user, body }) => {
    const week = found(editableScheduleOf(user).weeks.find(({ id }) => id === body.id))
    if (week.postStatus !== 'Y') throw new Refusal('请先发布排班')
  },

  /** All nurses get the rotation of the ward, but each one starts at another shift. */
  'POST /nurseScheduling/info/autoSchedule': ({ user, body }): Reply<typeof autoSchedule> => {
    const { shiftTypes, rotation } = editableScheduleOf(user)
    const { startDate, endDate, userList } = body
    // The place of the member shifts the start: with a rotation of 4, place 1 on day 3 gets
    // `rotation[0]`. Filtering gives each day a list, as `writeWeek` expects, and an empty one if
    // the id matches no shift type.
    const details = userList.map((member: object, place: number) => ({
      ...member,
      types: daysOf(startDate, endDate).map((_, day) =>
        shiftTypes.filter(({ id }) => id === rotation[(place + day) % rotation.length]),
      ),
    }))
    return { startDate, endDate, postStatus: 'N', details }
  },
})
