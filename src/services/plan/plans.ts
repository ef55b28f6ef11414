import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import type { UserInfo } from '../auth'
import type { Branch } from '../hospital'
import { asList, asPage, type PageQuery } from '../page'
import { request } from '../request'
import { SET_RANGE } from '.'

/** A hospital's training plan for a year, a quarter or a month. */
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
  /** The phone number of the author. Only the author may change the plan. */
  createBy?: string
  /** "Y" once the plan is completed. The next fields are the date, the result, and the address of a file. */
  isFinish?: string
  finishTime?: string
  finishInfo?: string
  finishFiles?: string
}

/** `stage`: which quarter or month. */
type PlanType = { type?: string; stage?: string }

/** Which nurses a plan is for. A list that contains only "全部" sets no condition. */
export type MemberFilter = {
  title: string[]
  level: string[]
  education: string[]
  formal: string[]
}
export const everyMember: MemberFilter = {
  title: ['全部'],
  level: ['全部'],
  education: ['全部'],
  formal: ['全部'],
}

/** Which departments a plan is for: `departId` has their ids, joined by ",", `departlabel` their names. */
export type DepartmentFilter = {
  depart: string[]
  departId?: string
  departlabel?: string[]
}

/** `range`: "人员" with a member filter, "科室" with a department filter, or "全院". */
export type PlanRange = { range?: string } & Partial<MemberFilter & DepartmentFilter>

export const readPlanType = ({ planType }: Partial<HospitalPlan>) =>
  parseJson<PlanType>(planType, {})

export const readPlanRange = (planRange: unknown) => parseJson<PlanRange>(planRange, {})

/** False if either phone number is missing. */
export const isAuthorOf = ({ createBy }: HospitalPlan, { cellPhone }: UserInfo) =>
  !!createBy && createBy === cellPhone

/** `roleDepartment`: the department that the plans are for; empty for all. */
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
  request<HospitalPlan>((api) => api.get(path`/hospitalPlan/getHospitalPlanById/${id}`))

/** The plans that a new one may be part of. */
export const getPlanInfos = (kind: 'quarter' | 'month') =>
  request((api) =>
    api
      .get<{ label: string; value: string }[]>(path`/hospitalPlan/getPlanInfos/${kind}`)
      .then(asList),
  )

export const addHospitalPlan = (data: Omit<HospitalPlan, 'id'>) =>
  request((api) => api.post('/hospitalPlan/addHospitalPlan', { data }))

/** Also used to complete a plan. `finishFilesList` contains the address of one file. */
export const editHospitalPlan = (data: Partial<HospitalPlan> & { finishFilesList?: string[] }) =>
  request((api) => api.post('/hospitalPlan/editHospitalPlan', { data }))

/** The departments directly below the department `fid`; 0 stands for the hospital. */
export const getAllDepartSubset = (fid: string | number) =>
  request((api) => api.get<Branch[]>(path`/user/getAllDepartSubset/${fid}`).then(asList))

/** The departments that a plan may be for. */
export const getDepartSubset = (fid: string | number) =>
  request((api) => api.get<Branch[]>(path`/user/getDepartSubset/${fid}`).then(asList))

export const updateMemberRangeFilter = (filter: MemberFilter) =>
  SET_RANGE({ range: { range: '人员', ...filter } })

export const updateDepartmentRangeFilter = (filter: DepartmentFilter) =>
  SET_RANGE({ range: { range: '科室', ...filter } })

export const clearPlanRange = () => SET_RANGE({})
