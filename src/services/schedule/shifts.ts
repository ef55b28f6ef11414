import { addOnce, matches } from '../addOnce'
import { asList, type PageQuery } from '../page'
import { request, type Thunk } from '../request'
import {
  DELETE_WORK_GROUP,
  GET_WORK_BIG_GROUP_LIST,
  GET_WORK_GROUP_LIST,
  GET_WORK_TYPE_LIST,
} from '.'
import { type ById, post } from './post'
import type { ShiftCombination, ShiftType } from './shiftRecords'

// Shift types ----------------------------------------------------------------------------------

export const getWorkTypeList = (query?: PageQuery) => {
  const data = { pageIndex: 1, pageSize: 9999, ...query }
  return request((api) => api.post('/nurseScheduling/type/list', { data }), GET_WORK_TYPE_LIST)
}

export const getClassTypeInfo = post<ById, ShiftType>('/nurseScheduling/type/infoById')
export const workTypeAdd = post<Omit<ShiftType, 'id'>>('/nurseScheduling/type/add')
export const workTypeUpdate = post<ShiftType>('/nurseScheduling/type/update')
export const workTypeDelete = post<ById>('/nurseScheduling/type/delete')
export const updateClassOrder = post<Pick<ShiftType, 'id' | 'coefficient'>[]>(
  '/nurseScheduling/type/updateOrder',
)

// Groups of shift types ------------------------------------------------------------------------

export const getWorkBigGroupList = (data: PageQuery) =>
  request((api) => api.post('/nurseScheduling/group/list', { data }), GET_WORK_BIG_GROUP_LIST)

/** Resolves with the new group's id. */
export const addWorkGroup = post<{ name: string; isEnable: 'N' }, number>(
  '/nurseScheduling/group/add',
)

/**
 * Returns an existing empty group of that name: only the response to an earlier attempt may have been lost.
 */
export const findOrAddWorkGroup =
  (name: string): Thunk<Promise<number>> =>
  async (dispatch) => {
    const groups = asList(await dispatch(getWorkBigGroupList({ pageIndex: 1, pageSize: 9999 })))
    const made = groups.find((group) => group.name === name && !group.types?.length)
    return made?.id ?? dispatch(addWorkGroup({ name, isEnable: 'N' }))
  }

/** Renames a group, or makes it the group in use. */
export const updateWorkGroup = post<ById & { name: string; isEnable?: 'Y' }>(
  '/nurseScheduling/group/update',
)
export const deleteWorkGroup = post<ById>('/nurseScheduling/group/delete')
/** Creates a new group of that name, with the shift types of the group `id`. */
export const copyClassType = post<ById & { name: string }>('/nurseScheduling/group/copy')

// Combinations ---------------------------------------------------------------------------------

export const getWorkGroupList = () => {
  const data = { pageIndex: 1, pageSize: 100 }
  return request(
    (api) => api.post('/nurseScheduling/combination/list', { data }),
    GET_WORK_GROUP_LIST,
  )
}

const addCombination = post<{ typeIds: string }>('/nurseScheduling/combination/add')
/** Adds no combination twice: only the response to an earlier attempt may have been lost. */
export const addWorkGroupList = (data: { typeIds: string }) => {
  const lookup = { mayHaveArrived: true, list: getWorkGroupList, isSame: matches(data) }
  return request<unknown>((_, { dispatch }) => dispatch(addOnce(addCombination(data), lookup)))
}
export const updateWorkGroupList = post<ShiftCombination>('/nurseScheduling/combination/update')

export const deleteWorkGroupList = (id: number) =>
  request(
    (api) => api.post('/nurseScheduling/combination/delete', { data: { id } }),
    DELETE_WORK_GROUP,
    { id },
  )
