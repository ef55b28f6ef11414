/*
 * Manages the shift types of a ward, the groups that they belong to, and the combinations of
 * shifts. A type points to its group through groupId, and the groups store no types; the group
 * list joins the two each time it is read. A new type without a group goes to the enabled one, and
 * enabling a group through its update route disables the others.
 */
import type { ShiftType } from '@/services/schedule/shiftRecords'
import type {
  addWorkGroup,
  getClassTypeInfo,
  getWorkBigGroupList,
  getWorkGroupList,
  getWorkTypeList,
} from '@/services/schedule/shifts'
import { found, page, type Reply, userRoutes } from '../../routes'
import { editableScheduleOf, nextId, scheduleOf } from '../../ward'

/**
 * Sorts a copy, since sort works in place and would reorder the ward's own array. A type that was
 * never ordered uses its id as the key: one with id 4 comes between coefficients 3 and 5.
 */
const inOrder = (types: ShiftType[]) =>
  [...types].sort((a, b) => (a.coefficient ?? a.id) - (b.coefficient ?? b.id))

export const shifts = userRoutes({
  'POST /nurseScheduling/type/list': ({ user, body }): Reply<typeof getWorkTypeList> =>
    page(inOrder(scheduleOf(user).shiftTypes), body),

  'POST /nurseScheduling/type/infoById': ({ user, body }): Reply<typeof getClassTypeInfo> =>
    found(scheduleOf(user).shiftTypes.find(({ id }) => id === Number(body.id))),

  'POST /nurseScheduling/type/add': ({ user, body }) => {
    const { shiftTypes, shiftGroups } = editableScheduleOf(user)
    // A group named in the body wins; otherwise the first enabled group is used. Converted to a
    // number because the group list compares the ids strictly.
    const groupId = Number(body.groupId ?? shiftGroups.find(({ isEnable }) => isEnable === 'Y')?.id)
    shiftTypes.push({ ...body, groupId, id: nextId(shiftTypes) })
  },

  'POST /nurseScheduling/type/update': ({ user, body }) => {
    const type = found(editableScheduleOf(user).shiftTypes.find(({ id }) => id === Number(body.id)))
    // Puts the numeric id back, as the body may have it as a string and later lookups would then
    // miss this type.
    Object.assign(type, body, { id: type.id })
  },

  'POST /nurseScheduling/type/delete': ({ user, body }) => {
    const ward = editableScheduleOf(user)
    // Set on the ward object itself; assigning to a destructured shiftTypes would change only the
    // local variable.
    ward.shiftTypes = ward.shiftTypes.filter(({ id }) => id !== Number(body.id))
  },

  'POST /nurseScheduling/type/updateOrder': ({ user, body }) => {
    const { shiftTypes } = editableScheduleOf(user)
    // Only the coefficient is taken from each row, so outdated names or times in the body do no
    // harm to the stored types.
    for (const { id, coefficient } of Object.values<ShiftType>(body)) {
      found(shiftTypes.find((type) => type.id === id)).coefficient = coefficient
    }
  },

  'POST /nurseScheduling/group/list': ({ user, body }): Reply<typeof getWorkBigGroupList> => {
    const { shiftGroups, shiftTypes } = scheduleOf(user)
    // Sorted once here; filter keeps that order within each group.
    const types = inOrder(shiftTypes)
    return page(
      shiftGroups.map((group) => ({
        ...group,
        types: types.filter(({ groupId }) => groupId === group.id),
      })),
      body,
    )
  },

  'POST /nurseScheduling/group/add': ({ user, body }): Reply<typeof addWorkGroup> => {
    const { shiftGroups } = editableScheduleOf(user)
    const id = nextId(shiftGroups)
    shiftGroups.push({ ...body, id })
    // The client needs the id to refer to the new group, for example when it adds types.
    return id
  },

  'POST /nurseScheduling/group/update': ({ user, body }) => {
    const { shiftGroups } = editableScheduleOf(user)
    // Has to run before the assignment below, or it would switch the chosen group off again. With
    // group 1 enabled, enabling group 2 first sets both to 'N' and then 2 to 'Y'.
    if (body.isEnable === 'Y') for (const group of shiftGroups) group.isEnable = 'N'
    Object.assign(found(shiftGroups.find(({ id }) => id === body.id)), body)
  },

  'POST /nurseScheduling/group/delete': ({ user, body }) => {
    const ward = editableScheduleOf(user)
    // Removes only the group. Its types stay in shiftTypes with their old groupId.
    ward.shiftGroups = ward.shiftGroups.filter(({ id }) => id !== body.id)
  },

  'POST /nurseScheduling/group/copy': ({ user, body }) => {
    const { shiftGroups, shiftTypes } = editableScheduleOf(user)
    const groupId = nextId(shiftGroups)
    // The copy starts disabled, so the group in use stays the one that receives new types.
    shiftGroups.push({ id: groupId, name: body.name, isEnable: 'N' })
    // The filter makes a separate array, so the types pushed in the loop are not visited
    // themselves.
    for (const type of shiftTypes.filter((one) => one.groupId === body.id)) {
      // The id is computed anew in each round, because the copy just pushed has used the previous
      // one.
      shiftTypes.push({ ...type, groupId, id: nextId(shiftTypes) })
    }
  },

  'POST /nurseScheduling/combination/list': ({ user, body }): Reply<typeof getWorkGroupList> =>
    page(scheduleOf(user).combinations, body),

  'POST /nurseScheduling/combination/add': ({ user, body }) => {
    const { combinations } = editableScheduleOf(user)
    // The id follows the spread, so it overrides one sent by the client.
    combinations.push({ ...body, id: nextId(combinations) })
  },

  'POST /nurseScheduling/combination/update': ({ user, body }) => {
    Object.assign(
      found(editableScheduleOf(user).combinations.find(({ id }) => id === body.id)),
      body,
    )
  },

  'POST /nurseScheduling/combination/delete': ({ user, body }) => {
    const ward = editableScheduleOf(user)
    ward.combinations = ward.combinations.filter(({ id }) => id !== body.id)
  },
})
