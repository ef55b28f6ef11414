/*
 * Keeps the shift planning data in the store: the user's role, the department's members and
 * settings, and its shift types, groups and combinations. The request creators pass the action
 * types declared here, and the reducer handles only the success actions, so a pending or failed
 * request leaves the earlier data in place. Shift types and combinations can load in either order,
 * so both of their handlers join the two lists.
 */
import { createReducer } from '@reduxjs/toolkit'
import { asList, type Page } from '../page'
import { requestTypes } from '../request'
import type { DepartmentMember, ScheduleSettings } from './department'
import {
  listGroups,
  type ShiftCombination,
  type ShiftType,
  type ShiftTypeGroup,
  withTypes,
} from './shiftRecords'

type ScheduleState = {
  /** Whether the user plans the shifts of the department. Undefined until the server has said it. */
  isAdmin?: boolean
  /** `count` is undefined until the list is loaded. */
  departmentUsersInfo: { list: DepartmentMember[]; count?: number; branchName: string }
  scheduleSetDetail: ScheduleSettings
  /**
   * `obj` holds the same shift types as `list`, keyed by id, so that combinations can look them
   * up.
   */
  workTypes: { list: ShiftType[]; obj: Record<string, ShiftType> }
  groups: ReturnType<typeof listGroups>
  workGroupList?: ReturnType<typeof withTypes>
}

const initialState: ScheduleState = {
  departmentUsersInfo: { list: [], branchName: '' },
  scheduleSetDetail: {},
  workTypes: { list: [], obj: {} },
  groups: [],
}

export const GET_SCHEDULE_ADMIN = requestTypes<unknown>('schedule', 'GET_SCHEDULE_ADMIN')
export const GET_DEPARTMENT_USER_LIST = requestTypes<DepartmentMember[]>(
  'schedule',
  'GET_DEPARTMENT_USER_LIST',
)
export const GET_SET_DETAIL = requestTypes<ScheduleSettings>('schedule', 'GET_SET_DETAIL')
/**
 * The handler needs the settings that were sent, so they travel with the actions as an extra.
 */
export const UPDATE_SET_DETAIL = requestTypes<unknown, { settings: ScheduleSettings }>(
  'schedule',
  'UPDATE_SET_DETAIL',
)
export const GET_WORK_TYPE_LIST = requestTypes<Page<ShiftType>>('schedule', 'GET_WORK_TYPE_LIST')
export const GET_WORK_BIG_GROUP_LIST = requestTypes<Page<ShiftTypeGroup>>(
  'schedule',
  'GET_WORK_BIG_GROUP_LIST',
)
export const GET_WORK_GROUP_LIST = requestTypes<Page<ShiftCombination>>(
  'schedule',
  'GET_WORK_GROUP_LIST',
)
export const DELETE_WORK_GROUP = requestTypes<unknown, { id: number }>(
  'schedule',
  'DELETE_WORK_GROUP',
)

export const schedule = createReducer(initialState, (on) => {
  // The comparison is strict because a reply such as "N" or {} would otherwise count as true.
  on.addCase(GET_SCHEDULE_ADMIN.success, (state, { result }) => {
    state.isAdmin = result === true
  })
  // The department's name comes from the first member. An empty list gives the count 0, unlike
  // undefined before loading.
  on.addCase(GET_DEPARTMENT_USER_LIST.success, (state, { result: list }) => {
    const branchName = list[0]?.branchName ?? ''
    state.departmentUsersInfo = { list, count: list.length, branchName }
  })
  on.addCase(GET_SET_DETAIL.success, (state, { result }) => {
    state.scheduleSetDetail = result
  })
  on.addCase(UPDATE_SET_DETAIL.success, (state, { settings }) => {
    state.scheduleSetDetail = settings
  })

  on.addCase(GET_WORK_TYPE_LIST.success, (state, { result }) => {
    const list = asList(result)
    const obj = Object.fromEntries(list.map((type) => [type.id, type]))
    state.workTypes = { list, obj }
    // The combinations may have arrived before the shift types.
    state.workGroupList &&= withTypes(state.workGroupList, obj)
  })
  on.addCase(GET_WORK_BIG_GROUP_LIST.success, (state, { result }) => {
    state.groups = listGroups(asList(result))
  })
  // Before the shift types have loaded, `obj` is empty; the handler of GET_WORK_TYPE_LIST then
  // repeats the join.
  on.addCase(GET_WORK_GROUP_LIST.success, (state, { result }) => {
    state.workGroupList = withTypes(asList(result), state.workTypes.obj)
  })
  // The strict comparison needs the id as a number. A list that hasn't loaded stays undefined.
  on.addCase(DELETE_WORK_GROUP.success, (state, { id }) => {
    state.workGroupList = state.workGroupList?.filter((combination) => combination.id !== id)
  })
})
