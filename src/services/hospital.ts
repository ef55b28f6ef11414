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
  /** The hospital's account, which its departments belong to. */
  userId: string
  userName: string
  logoUrl?: string
  description?: string
  cellPhone?: string
  address?: string
  /** The hospital's own application form as JSON text; empty if it has none. */
  formJson?: string
}

/** A department as a picker option. */
export type Branch = { label: string; value: string }

type BranchApplication = {
  hospital: string
  branch: string
  /** The answers to the hospital's application form. */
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

// A nurse may work in one hospital and get further training in another one, the refresher hospital.

export const applyForBranch = (isRefresher: boolean, application: BranchApplication) => {
  const { hospital, branch, hospitalFormData } = application
  const data = { hospital, branch, hospitalFormData: JSON.stringify(hospitalFormData) }
  return request((api) =>
    api.post(isRefresher ? '/user/applyForRefresherBranch' : '/user/applyForBranch', { data }),
  )
}

/** Also withdraws an application. */
export const leaveHospital = (isRefresher: boolean) =>
  request((api) => api.get(isRefresher ? '/user/cancleRefresher' : '/user/cancleHospital'))

/** Resolves with a message for the user. */
export const inviteOtherIntoHospital = (phone: string) =>
  request<string>((api) => api.get(path`/user/inviteOtherIntoHospital/${phone}`))
