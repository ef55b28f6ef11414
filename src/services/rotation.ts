import { existing } from '@/api/failure'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { asList } from './page'
import { request } from './request'

export { getBranchList as queryDepartment } from './hospital'

type RotationUnit = { unitName: string; startDate: string; endDate: string }

/** A rotation that a hospital offers to interns. */
type RotationalPlan = {
  /** The id of the rotation. */
  part: string
  rotationalTitle: string
  /** A list of `RotationUnit` as JSON text. */
  unitData?: string
  isApply?: boolean
}

/** The user's application for one rotation. `applyData` has an entry for each stage. */
export type RotationalApplication = {
  rotationalId: string
  /** Two lists in the same order, each joined with ",". */
  teacherIds?: string
  teacherNames?: string
  applyData?: {
    id: string
    rotationalTitle?: string
    userName?: string
    hospital?: string
    /** A list of `RotationUnit` as JSON text. */
    unitData?: string
    startDate?: string
    endDate?: string
    department?: string
    /** The teachers in this stage, if they differ from those of the whole rotation. */
    teacherIds?: string
    teacherNames?: string
  }[]
}

export type RotationStage = {
  id: number
  rotationalId: string
  startDate: string
  endDate: string
  /** The departments to choose from, joined with ",". */
  departmentIds: string
}

/** How many interns a department takes in each stage. */
export type DepartmentQuota = { id: string; count: number }

export type Rotation = {
  stageData: RotationStage[]
  /** A list of `DepartmentQuota` as JSON text. */
  departmentData?: string
}

/** How many places of a department are taken in a stage. */
export type TakenPlaces = { stageId: string; departmentId: number | string; count: number }

/** The department that the user has chosen for a stage. `count` is the number of places that were left. */
export type StageChoice = {
  rotationalId: string
  stageId: number
  departmentId: string
  count: number
}

/** `createBy` is the account of the hospital. */
export const getRotationList = (data: { createBy?: string }) =>
  request(async (api) => {
    const address = '/nurseRotationalApply/getNurseRotationalList'
    const rotations = asList(await api.post<RotationalPlan[]>(address, { data }))
    return rotations.map((one) => ({
      ...one,
      isApply: !!one.isApply && String(one.isApply) !== '0',
    }))
  })

export const getApplyList = () =>
  request((api) =>
    api
      .post<RotationalApplication[]>('/nurseRotationalApply/getUserAllRotational', { data: {} })
      .then(asList),
  )

export const readRotationUnits = ({ unitData }: { unitData?: string }) =>
  parseJson<RotationUnit[]>(unitData, [])

export const queryDetail = (id: string) =>
  request(async (api) => {
    const rotation = await api.get<Rotation>(
      path`/nurseRotationalApply/getNurseRotationalById/${id}`,
    )
    const known = existing(rotation, '轮岗不存在')
    return { ...known, stageData: asList(known.stageData) }
  })

export const readDepartmentQuotas = ({ departmentData }: Rotation) =>
  parseJson<DepartmentQuota[]>(departmentData, [])

/** The places taken so far in the rotation `part`. */
export const queryList = (data: { part: string }) =>
  request((api) =>
    api.post<TakenPlaces[]>('/nurseRotationalApply/getCountDepartments', { data }).then(asList),
  )

export const submit = (choices: StageChoice[]) =>
  request((api) => api.post('/nurseRotationalApply/batchNurseRotationalApply', { data: choices }))
