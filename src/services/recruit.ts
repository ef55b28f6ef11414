import { createReducer } from '@reduxjs/toolkit'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import type { Page, PageQuery } from './page'
import { request, requestTypes } from './request'

export type Position = {
  id: string
  positionName: string
  salaryRange?: string
  education?: string
  positionType?: string
  /** JSON texts, read by `positionLists`. */
  positionTags?: string
  workAddress?: string
  /** The description as HTML. */
  positionInfo?: string
  companyId?: string
  companyName?: string
  companyType?: string
  /** Whom to ask. */
  liaison?: string
  cellPhone?: string
  /** The last day to apply. */
  endDate?: string
  publishStatus?: string
  /** "Y": one of the user's favourites. */
  isCollect?: string
  isApply?: string
  /** The answer: "W" or "X" received, "N" no match, "Z" an interview will follow, "Y" hired. */
  applyStatus?: string
  refuseReason?: string
}

export type Education = {
  schoolStartTime: string
  schoolEndTime: string
  degree: string
  school: string
  major: string
}

export type Job = {
  unitStartTime: string
  unitEndTime: string
  unit: string
  occupation: string
  jobdes: string
}

export type Resume = {
  id?: string
  address?: string
  selfEvaluation?: string
  /** JSON texts, read by `resumeLists`. */
  educationInfo?: string
  jobInfo?: string
}

export const positionLists = ({ positionTags, workAddress }: Partial<Position>) => ({
  tags: parseJson<string[]>(positionTags, []),
  address: parseJson<string[]>(workAddress, []),
})

export const resumeLists = ({ educationInfo, jobInfo }: Resume) => ({
  education: parseJson<Education[]>(educationInfo, []),
  // Some stored descriptions hold line breaks as they were typed, which JSON doesn't allow.
  jobs: parseJson<Job[]>(jobInfo?.replaceAll('\n', '\\n').replaceAll('\r', '\\r'), []),
})

const initialState: { recruitDetail: Partial<Position>; resumeInfo: Resume } = {
  recruitDetail: {},
  resumeInfo: {},
}

const GET_RECRUIT_DETAIL = requestTypes<Position>('recruit', 'GET_RECRUIT_DETAIL')
const GET_RESUME_INFO = requestTypes<Resume | undefined>('recruit', 'GET_RESUME_INFO')

/** `type`: empty for all, "collect" favourites, "record" applied for, "view" seen lately. */
export const getPositionList = (data: PageQuery & { type: string }) =>
  request<Page<Position>>((api) => api.post('/recruitPosition/getPositionList', { data }))

export const getPositionDetail = (id: string) =>
  request((api) => api.get(path`/recruitPosition/getPositionById/${id}`), GET_RECRUIT_DETAIL, {
    record: id,
  })

/** Makes a position a favourite. */
export const addActionRecord = (data: { positionId: string }) =>
  request((api) => api.post('/recruitPosition/addActionRecord', { data }))

export const delActionRecord = (positionId: string) =>
  request((api) => api.get(path`/recruitPosition/delActionRecord/${positionId}`))

export const addPositionApply = (data: { positionId: string; companyId?: string }) =>
  request((api) => api.post('/recruitPosition/addPositionApply', { data }))

/** How many positions the user has applied for, keeps as favourites and has seen lately. */
export const getCount = () =>
  request<{ recordNum: number; collectNum: number; viewNum: number }>((api) =>
    api.get('/recruitPosition/getCount'),
  )

export const getUserResume = () =>
  request((api) => api.get('/userResume/getUserResumeByUserId'), GET_RESUME_INFO)

export const addUserResume = (data: Omit<Resume, 'id'>) =>
  request((api) => api.post('/userResume/addUserResume', { data }))

/** Sections that are left out stay as they are. */
export const editUserResume = (data: Resume) =>
  request((api) => api.post('/userResume/editUserResume', { data }))

export const recruit = createReducer(initialState, (on) => {
  on.addCase(GET_RECRUIT_DETAIL.request, (state, { isAnother }) => {
    if (isAnother) state.recruitDetail = {}
  })
  on.addCase(GET_RECRUIT_DETAIL.success, (state, { result }) => {
    state.recruitDetail = result ?? {}
  })
  on.addCase(GET_RESUME_INFO.success, (state, { result }) => {
    state.resumeInfo = result ?? {}
  })
})
