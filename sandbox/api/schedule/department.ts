/*
 * Manages the staff list and the setup of a ward: its settings, scheduling rules and kinds of
 * leave. Handlers that only read take the ward from scheduleOf, and those that change something
 * take it from editableScheduleOf; new routes should keep to this split. Most updates merge the
 * body into the stored object, but the settings are replaced as a whole.
 */
import type {
  getDepartmentUserList,
  getIsScheduleAdmin,
  getScheduleRuleList,
  getSetDetail,
  getVacationList,
} from '@/services/schedule/department'
import { found, page, type Reply, userRoutes } from '../../routes'
import { editableScheduleOf, nextId, scheduleOf } from '../../ward'

export const department = userRoutes({
  'GET /nurseScheduling/info/isAdmin': ({ user }): Reply<typeof getIsScheduleAdmin> =>
    Boolean(user.isHeadNurse),

  'POST /nurseScheduling/info/addressBookUser': ({
    user,
    body,
  }): Reply<typeof getDepartmentUserList> => {
    const { param = '' } = body
    // The place is counted before the search drops anyone, so a member keeps her number: if only
    // the third one matches, her orderId is still 3.
    return scheduleOf(user).members.flatMap(({ info }, place) => {
      const { userId, userName = '', jobTitle, level, branch, branchName } = info
      if (!userName.includes(param)) return []
      return { userId, userName, jobTitle, level, branch, branchName, orderId: place + 1 }
    })
  },

  'POST /nurseScheduling/addressBookOrder/update': ({ user, body }) => {
    // Object.values accepts both an array and an object with numbered keys. It also gives a new
    // array, so the sort below does not reorder the body.
    const rows: { userId: string; orderNum: number }[] = Object.values(body)
    editableScheduleOf(user).order = rows
      .sort((a, b) => a.orderNum - b.orderNum)
      .map(({ userId }) => userId)
  },

  'POST /nurseScheduling/setting/details': ({ user }): Reply<typeof getSetDetail> =>
    scheduleOf(user).settings,

  'POST /nurseScheduling/setting/update': ({ user, body }) => {
    // Nothing is merged here: a setting that the body leaves out is gone.
    editableScheduleOf(user).settings = body
  },

  'POST /nurseScheduling/rule/list': ({ user }): Reply<typeof getScheduleRuleList> =>
    scheduleOf(user).rules,

  'POST /nurseScheduling/rule/insert': ({ user, body }) => {
    const { rules } = editableScheduleOf(user)
    // Unlike the kinds of leave, rules have no route for deletion, so the length can serve for
    // numbering: after four rules comes id 5. If rules could be removed, an id might be given
    // twice.
    rules.push({ ...body, id: rules.length + 1 })
  },

  'POST /nurseScheduling/rule/update': ({ user, body }) => {
    // The id is compared strictly, so the body must have it in the same type as the stored rule.
    Object.assign(found(editableScheduleOf(user).rules.find(({ id }) => id === body.id)), body)
  },

  'POST /nurseScheduling/vacation/list': ({ user, body }): Reply<typeof getVacationList> =>
    page(scheduleOf(user).leaveTypes, body),

  'POST /nurseScheduling/vacation/add': ({ user, body }) => {
    const { leaveTypes } = editableScheduleOf(user)
    leaveTypes.push({ ...body, id: nextId(leaveTypes) })
  },

  'POST /nurseScheduling/vacation/update': ({ user, body }) => {
    Object.assign(found(editableScheduleOf(user).leaveTypes.find(({ id }) => id === body.id)), body)
  },

  'POST /nurseScheduling/vacation/delete': ({ user, body }) => {
    const ward = editableScheduleOf(user)
    // Assigned on the ward, because filter returns a new array. An unknown id removes nothing and
    // is not refused.
    ward.leaveTypes = ward.leaveTypes.filter(({ id }) => id !== body.id)
  },
})
