/*
 * Keeps the course types in the store. `queryCourseTypes` in `lists.ts` sends its request with
 * `QUERY_COURSE_TYPES`, and the reducer rebuilds the list when that succeeds.
 */
import { createReducer } from '@reduxjs/toolkit'
import { asList } from '../page'
import { requestTypes } from '../request'
import type { CourseType, CourseTypeRecord } from './types'

const initialState = { courseTypes: [] as CourseType[] }

export const QUERY_COURSE_TYPES = requestTypes<CourseTypeRecord[]>('course', 'QUERY_COURSE_TYPES')

const asCourseType = (record: CourseTypeRecord): CourseType => ({
  label: record.courseTypeName,
  value: record.courseTypeCode,
  subType: record.subType,
})

export const course = createReducer(initialState, (on) => {
  on.addCase(QUERY_COURSE_TYPES.success, (state, { result }) => {
    const all = { label: '全部课程', value: '' }
    // Replaces the list instead of extending it, so loading twice makes no duplicates.
    state.courseTypes = [all, ...asList(result).map(asCourseType)]
  })
})
