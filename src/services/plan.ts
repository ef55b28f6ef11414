import { createReducer } from '@reduxjs/toolkit'
import { getDocType } from '@/utils/docType'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import type { Branch } from './hospital'
import { asList, asPage, type PageQuery } from './page'
import { actionCreator, request, requestTypes } from './request'

/** A year's, a quarter's or a month's training of a hospital's nurses. */
export type HospitalPlan = {
  id: string
  planName: string
  planYear?: string
  /** The period as it is shown, such as "2025年4月~6月". */
  planTime?: string
  /** A `PlanType` and a `PlanRange` as JSON texts. */
  planType?: string
  planRange?: string
  planTarget?: string
  planMainInfo?: string
  planRequest?: string
  planInfo?: string
  remark?: string
  hospitalId?: string
  /** The plan that this one is part of. */
  fid?: string
  fatherPlanName?: string
  /** The phone number of the author, who alone may change it. */
  createBy?: string
  /** "Y" once it is done, with the day, the result and the address of a file. */
  isFinish?: string
  finishTime?: string
  finishInfo?: string
  finishFiles?: string
}

/** `stage`: which quarter or month. */
export type PlanType = { type?: string; stage?: string }

/** Whom a plan is for, by what they are; "全部" alone for no condition. */
export type MemberFilter = {
  title: string[]
  level: string[]
  education: string[]
  formal: string[]
}
/** The same by department, with the ids joined by "," and the names. */
export type DepartmentFilter = {
  depart: string[]
  departId?: string
  departlabel?: string[]
}

/** `range`: "人员" with a member filter, "科室" with a department filter, or "全院". */
export type PlanRange = { range?: string } & Partial<MemberFilter & DepartmentFilter>

type PlanDetail = Partial<Omit<HospitalPlan, 'planType'>> & {
  planType?: PlanType
  /** The kind of the file in `finishFiles`. */
  fileSuffix?: string
}

type PlanState = {
  planDetail: PlanDetail
  /** What the editor has chosen; empty before it asks. */
  memberRangeFilter: Partial<MemberFilter>
  departmentRangeFilter: Partial<DepartmentFilter>
  /** The departments below each department, by its id; 0 is the hospital. */
  departmentList: Record<string, Branch[]>
}

const everyone: Pick<PlanState, 'memberRangeFilter' | 'departmentRangeFilter'> = {
  memberRangeFilter: { title: ['全部'], level: ['全部'], education: ['全部'], formal: ['全部'] },
  departmentRangeFilter: { depart: ['全部'] },
}
const noPlan = { planDetail: {}, memberRangeFilter: {}, departmentRangeFilter: {} }
const initialState: PlanState = { planDetail: {}, ...everyone, departmentList: {} }

/** A plan as the screens show and edit it. */
function readPlan(plan: HospitalPlan): Omit<PlanState, 'departmentList'> {
  const { range, ...filter } = parseJson<PlanRange>(plan.planRange, {})
  return {
    planDetail: {
      ...plan,
      planType: parseJson<PlanType>(plan.planType, {}),
      planRange: range,
      fileSuffix: getDocType(plan.finishFiles) || '',
    },
    ...everyone,
    ...(range === '人员' && { memberRangeFilter: filter }),
    ...(range === '科室' && { departmentRangeFilter: filter }),
  }
}

const GET_PLAN_DETAIL = requestTypes<HospitalPlan>('plan', 'GET_PLAN_DETAIL')
const GET_DEPARTMENT = requestTypes<Branch[], { fid: string | number }>('plan', 'GET_DEPARTMENT')
const CLEAR_PLAN_DETAIL = actionCreator('plan', 'CLEAR_PLAN_DETAIL')
const SET_MEMBER_RANGE_FILTER = actionCreator<{ filter: Partial<MemberFilter> }>(
  'plan',
  'SET_MEMBER_RANGE_FILTER',
)
const SET_DEPARTMENT_RANGE_FILTER = actionCreator<{ filter: Partial<DepartmentFilter> }>(
  'plan',
  'SET_DEPARTMENT_RANGE_FILTER',
)

/** `roleDepartment`: the department they are for; empty for all. */
export const getHospitalPlanList = (
  data: PageQuery & {
    hospitalId: string
    isFinish: string
    planYear: string | number
    roleDepartment: string | number
  },
) =>
  request((api) =>
    api.post<HospitalPlan[]>('/hospitalPlan/getHospitalPlanList', { data }).then(asPage),
  )

export const getHospitalPlanDetail = (id: string) =>
  request((api) => api.get(path`/hospitalPlan/getHospitalPlanById/${id}`), GET_PLAN_DETAIL, {
    record: id,
  })

/** The plans that a new one may be part of. */
export const getPlanInfos = (kind: 'quarter' | 'month') =>
  request((api) =>
    api
      .get<{ label: string; value: string }[]>(path`/hospitalPlan/getPlanInfos/${kind}`)
      .then(asList),
  )

export const addHospitalPlan = (data: Omit<HospitalPlan, 'id'>) =>
  request((api) => api.post('/hospitalPlan/addHospitalPlan', { data }))

/** Changes a plan, or says what came of it; `finishFilesList` holds the address of one file. */
export const editHospitalPlan = (data: Partial<HospitalPlan> & { finishFilesList?: string[] }) =>
  request((api) => api.post('/hospitalPlan/editHospitalPlan', { data }))

export const getAllDepartSubset = (fid: string | number) =>
  request(
    (api) => api.get<Branch[]>(path`/user/getAllDepartSubset/${fid}`).then(asList),
    GET_DEPARTMENT,
    { fid },
  )

export const getDepartSubset = (fid: string | number) =>
  request((api) => api.get<Branch[]>(path`/user/getDepartSubset/${fid}`).then(asList))

export const clearPlanDetail = () => CLEAR_PLAN_DETAIL({})

export const updateMemberRangeFilter = (filter: Partial<MemberFilter>) =>
  SET_MEMBER_RANGE_FILTER({ filter })

export const updateDepartmentRangeFilter = (filter: Partial<DepartmentFilter>) =>
  SET_DEPARTMENT_RANGE_FILTER({ filter })

export const plan = createReducer(initialState, (on) => {
  on.addCase(CLEAR_PLAN_DETAIL, (state) => ({ ...state, ...noPlan }))
  on.addCase(GET_PLAN_DETAIL.request, (state, { isAnother }) =>
    isAnother ? { ...state, ...noPlan } : state,
  )
  on.addCase(GET_PLAN_DETAIL.success, (state, { result }) => ({ ...state, ...readPlan(result) }))
  on.addCase(GET_DEPARTMENT.success, (state, { result, fid }) => {
    state.departmentList[fid] = result
  })
  on.addCase(SET_MEMBER_RANGE_FILTER, (state, { filter }) => {
    state.memberRangeFilter = filter
  })
  on.addCase(SET_DEPARTMENT_RANGE_FILTER, (state, { filter }) => {
    state.departmentRangeFilter = filter
  })
})
