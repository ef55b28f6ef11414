import { path } from '@/utils/path'
import { formSchema } from './formRecord'
import { asList, type Page, type PageQuery } from './page'
import { request } from './request'

export type HospitalItem = {
  hospitalId: string
  userName: string
  address?: string
  logoUrl?: string
}

export type HospitalInfo = {
  id: string
  /** The account that its departments belong to. */
  userId: string
  userName: string
  logoUrl?: string
  description?: string
  cellPhone?: string
  address?: string
  /** What it asks of those who join, as JSON text; empty when it asks nothing of its own. */
  formJson?: string
}

/** A department, ready for a choice. */
export type Branch = { label: string; value: string }

/** Asks a hospital to take the user in. */
type BranchApplication = {
  hospital: string
  branch: string
  /** The answers to its form. */
  hospitalFormData: Record<string, unknown>
}

export const getHospitalList = (data: PageQuery) =>
  request<Page<HospitalItem>>((api) => api.post('/user/getHospitals', { data }))

export const getHospitalInfo = (account: string) =>
  request<HospitalInfo>((api) => api.get(path`/user/getHospitalInfoByUserId/${account}`))

export const readHospitalForm = ({ formJson }: HospitalInfo) => formSchema({ formBody: formJson })

export const getBranchList = (hospitalId: string) =>
  request((api) =>
    api.get<Branch[]>(path`/user/queryHosManageDepartment/${hospitalId}`).then(asList),
  )

// A nurse may belong to one hospital and learn at another, the refresher hospital.

export const applyForBranch = (isRefresher: boolean, application: BranchApplication) => {
  const { hospital, branch, hospitalFormData } = application
  const data = { hospital, branch, hospitalFormData: JSON.stringify(hospitalFormData) }
  return request((api) =>
    api.post(isRefresher ? '/user/applyForRefresherBranch' : '/user/applyForBranch', { data }),
  )
}

/** Leaves the hospital, or takes the application back. */
export const leaveHospital = (isRefresher: boolean) =>
  request((api) => api.get(isRefresher ? '/user/cancleRefresher' : '/user/cancleHospital'))

/** Resolves with what to tell the user. */
export const inviteOtherIntoHospital = (phone: string) =>
  request<string>((api) => api.get(path`/user/inviteOtherIntoHospital/${phone}`))
