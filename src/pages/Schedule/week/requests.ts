/*
 * Loads and saves one week of the plan as thunks, with `layOut` turning the stored record into the
 * rows that are shown.
 */
import type { Thunk } from '@/services/request'
import {
  addDepartmentSchedueList,
  getDepUsersSchedueList,
  updateDepartmentSchedueList,
} from '@/services/schedule/weeks'
import { layOut, type Week } from './layOut'

/**
 * Expects the days in ascending order, as only the first and the last are read. An empty list
 * gives two empty strings.
 */
export const rangeOf = (days: string[]) => ({
  startDate: days[0] ?? '',
  endDate: days.at(-1) ?? '',
})

export const readWeek =
  (days: string[]): Thunk<Promise<Week>> =>
  async (dispatch) => {
    const { startDate, endDate } = rangeOf(days)
    const range = { rangeStartDate: startDate, rangeEndDate: endDate }
    return layOut(await dispatch(getDepUsersSchedueList(range)), days)
  }

/** Resolves to the week as it is now stored. */
export const writeWeek =
  (week: Week, days: string[]): Thunk<Promise<Week>> =>
  async (dispatch) => {
    const { id, rows, postStatus } = week
    const record = { ...rangeOf(days), details: JSON.stringify(rows), remark: '', postStatus }
    // An update gives back the same `week` object, while a new record gives a copy with its id.
    // The caller must keep that copy, or the next save adds a second record.
    if (id) {
      await dispatch(updateDepartmentSchedueList({ ...record, id }))
      return week
    }
    // Some servers return the whole record, others only its id.
    const added = await dispatch(addDepartmentSchedueList(record))
    return { ...week, id: typeof added === 'object' ? added.id : added }
  }
