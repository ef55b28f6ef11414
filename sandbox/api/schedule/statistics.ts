/*
 * Answers the statistics requests of the ward from its plan, its overtime applications and its
 * wishes. Most routes go through `workOf`, which counts what one member has in a range of days, or
 * through `wardWork`, which repeats that for the members of the ward. These figures are worked out
 * anew on each request. The monthly report is different: its rows are kept in the ward under the
 * start date, so that edits last until a recalculation removes them. The export routes share one
 * handler, which only checks the request.
 */
import { shiftTime } from '@/services/schedule/shiftRecords'
import type {
  getClassesList,
  getExpectationList,
  getHolidayList,
  getManHourList,
  getMonthlyHoursReport,
  getOvertimeList,
  getPersonalData,
  getPersonClassTypeList,
  StatisticsRange,
} from '@/services/schedule/statistics'
import { asDay } from '@/utils/days'
import { found, Refusal, type Reply, userRoutes } from '../../routes'
import type { User } from '../../users'
import { daysOf, editableScheduleOf, entriesOn, scheduleOf } from '../../ward'

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

/** What a nurse has worked in a range of days, from the plan and her approved overtime. */
function workOf({ info: { userId, userName = '' } }: User, asker: User, range: StatisticsRange) {
  // The ward comes from the asker, and `userId` only selects the entries and applications of the
  // member within it.
  const ward = scheduleOf(asker)
  const days = daysOf(range.rangeStartDate, range.rangeEndDate)
  const entries = days.flatMap((day) => entriesOn(ward, userId, day))
  // Each shift type of the ward gets a row, even with a `num` of 0. An entry whose id belongs to
  // none of these types is counted in no row and adds nothing to `manHour`.
  const shifts = ward.shiftTypes.map((type) => {
    const num = entries.filter(({ id }) => id === type.id).length
    // A type with a `mode` is counted but brings no hours. Otherwise 3 entries with a duration of
    // 8 give 24, and a missing duration counts as 0.
    return { name: type.name, num, manHour: type.mode ? 0 : num * (shiftTime(type).duration ?? 0) }
  })
  // `sort` selects the direction: 0 is used for `add` and 1 for `minus`. Only applications with
  // the status 'Y' count, and their date goes through `asDay` so that it can be compared with
  // `days`. The check of `dataType` comes first because `overtime` is read from overtime rows
  // only.
  const overtime = (sort: number) =>
    sum(
      ward.applications.flatMap(({ row, userId: owner }) =>
        row.dataType === 'overtime' &&
        row.verifyStatus === 'Y' &&
        row.type === sort &&
        owner === userId &&
        days.includes(asDay(row.date))
          ? row.overtime
          : [],
      ),
    )
  // Entries without a vacation drop out here. Repeated vacations stay, because the vacation list
  // counts each of them as a day of 8 hours.
  const leaves = entries.flatMap(({ vacation }) => vacation ?? [])
  const [add, minus] = [overtime(0), overtime(1)]
  return {
    userId,
    userName,
    shifts,
    add,
    minus,
    leaves,
    manHour: sum(shifts.map((s) => s.manHour)),
  }
}

const wardWork = (user: User, range: StatisticsRange) =>
  scheduleOf(user).members.map((member) => workOf(member, user, range))

/**
 * Builds the report when it is first asked for and stores it under the start date. Later requests
 * get the same row objects, which is what lets `updateMonthlyHoursReport` change a row in place.
 */
function reportOf(user: User, range: StatisticsRange) {
  const { reports } = scheduleOf(user)
  // The row id joins the date and the place of the member: 2026/08/01 and place 2 give 2026080102.
  // With at most 100 members, two reports cannot share an id. Overtime is rounded up to days, so 9
  // hours make 2. The delayed hours, weekend counts and remarks depend on the place alone and not
  // on the plan.
  const report =
    reports.get(range.rangeStartDate) ??
    wardWork(user, range).map(({ userName, manHour, add }, place) => ({
      id: Number(range.rangeStartDate.replaceAll('/', '')) * 100 + place,
      userName,
      normalHours: manHour,
      overtimeDays: Math.ceil(add / 8),
      delayedHours: place % 3,
      consecutiveWeekendCount: place % 2,
      requiredHours: 166.64,
      vacationRemark: place % 5 ? '-' : '年假2天，病假1天；上月结转年假1天，已于本月休完',
      remark: place % 7 ? '' : '带教实习护士两名',
    }))
  // After a hit this puts the same array back, so stored edits are kept.
  reports.set(range.rangeStartDate, report)
  return report
}

/**
 * Takes the address only if it contains an '@', so a body without `email` is refused as well. The
 * value of `editableScheduleOf` is not used, and a request that passes gets an empty reply.
 */
const sendByMail = ({ user, body }: { user: User; body: { email?: string } }) => {
  editableScheduleOf(user)
  if (!body.email?.includes('@')) throw new Refusal('邮箱不正确')
}

export const statistics = userRoutes({
  'POST /nurseScheduling/statistics/getPersonalData': ({
    user,
    body,
  }): Reply<typeof getPersonalData> => {
    const { manHour, add, minus } = workOf(user, user, body)
    // The balance starts from a fixed 6.5: with 10 hours added and 4 taken off, `deposit` is 12.5.
    return { manHour, add, minus, deposit: add - minus + 6.5 }
  },

  'POST /nurseScheduling/statistics/getPersonClassTypeList': ({
    user,
    body,
  }): Reply<typeof getPersonClassTypeList> => {
    const { shifts, manHour } = workOf(user, user, body)
    // The test of `manHour` gives 0 instead of dividing by zero when nothing was worked. 16 of 40
    // hours give 40. Each share is rounded by itself, so three equal shares show 33 each and do
    // not add up to 100.
    return shifts.map((shift) => ({
      ...shift,
      percent: manHour && Math.round((shift.manHour / manHour) * 100),
    }))
  },

  'POST /nurseScheduling/statistics/getClassTypeList': ({
    user,
    body,
  }): Reply<typeof getClassesList> =>
    wardWork(user, body).map(({ userId, userName, shifts }) => ({
      userId,
      userName,
      typeList: shifts,
    })),

  'POST /nurseScheduling/statistics/getExpectTypeList': ({
    user,
    body,
  }): Reply<typeof getExpectationList> => {
    const { members, wishes, shiftTypes } = scheduleOf(user)
    const days = daysOf(body.rangeStartDate, body.rangeEndDate)
    return members.map(({ info: { userId, userName = '' } }) => {
      // A wish gets the status 'Y' when it is filled into the plan, so open wishes are left out of
      // `passCount` and `typeList`.
      const filled = wishes.filter(
        (wish) => wish.userId === userId && wish.status === 'Y' && days.includes(wish.date),
      )
      const typeList = shiftTypes.map(({ id, name }) => ({
        typeName: name,
        num: filled.filter(({ typeId }) => typeId === id).length,
      }))
      return { userId, userName, passCount: filled.length, typeList }
    })
  },

  'POST /nurseScheduling/statistics/getVacationList': ({
    user,
    body,
  }): Reply<typeof getHolidayList> =>
    wardWork(user, body).map(({ userId, userName, leaves }) => {
      // The set leaves one name for each kind of vacation, in the order of first appearance. Two
      // days of one kind and one of another give 16 and 8 hours, with 24 hours and 3 days in
      // total.
      const names = [...new Set(leaves.map(({ vacationName }) => vacationName))]
      const typeList = names.map((vacationName) => ({
        vacationName,
        manHour: 8 * leaves.filter((leave) => leave.vacationName === vacationName).length,
      }))
      return { userId, userName, manHour: 8 * leaves.length, dayNum: leaves.length, typeList }
    }),

  'POST /nurseScheduling/statistics/getOvertimeList': ({
    user,
    body,
  }): Reply<typeof getOvertimeList> =>
    wardWork(user, body).map(({ userId, userName, add, minus }) => ({
      userId,
      userName,
      add,
      minus,
      total: add - minus,
    })),

  'POST /nurseScheduling/statistics/getManHourList': ({
    user,
    body,
  }): Reply<typeof getManHourList> =>
    scheduleOf(user)
      .members.map((member) => {
        // Calls `workOf` directly because the picture is found only on the member. The sorting
        // below works on the new array, so the order of the ward's members does not change.
        const { userName, manHour } = workOf(member, user, body)
        return { userName, manHour, headimgurl: member.info.headimgurl }
      })
      .sort((a, b) => b.manHour - a.manHour),

  'POST /nurseScheduling/statistics/getMonthlyHoursReport': ({
    user,
    body,
  }): Reply<typeof getMonthlyHoursReport> => reportOf(user, body),

  'POST /nurseScheduling/statistics/recalculateMonthlyHoursReport': ({ user, body }) => {
    // The next request for this start date builds the rows again from the current plan, and edits
    // made to the old rows are gone.
    editableScheduleOf(user).reports.delete(body.rangeStartDate)
  },

  'POST /nurseScheduling/statistics/updateMonthlyHoursReport': ({ user, body }) => {
    // The flat array is new, but its rows are the stored objects, so the assignment below changes
    // the report itself. A row can be found only after its report has been built.
    const rows = [...editableScheduleOf(user).reports.values()].flat()
    Object.assign(found(rows.find(({ id }) => id === body.id)), body)
  },

  'POST /nurseScheduling/export/exportClassTypeList': sendByMail,
  'POST /nurseScheduling/export/exportExpectTypeList': sendByMail,
  'POST /nurseScheduling/export/exportManHourList': sendByMail,
  'POST /nurseScheduling/export/exportMonthlyHoursReport': sendByMail,
  'POST /nurseScheduling/export/exportOvertimeList': sendByMail,
  'POST /nurseScheduling/export/exportVacationList': sendByMail,
})
