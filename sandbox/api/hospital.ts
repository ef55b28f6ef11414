/*
 * Serves hospital data and records which hospital a user has applied to. The list and details of
 * hospitals are open routes, while departments, applications and invitations go through userRoutes
 * and can rely on a user. An application writes the hospital into user.info with status 'W' and
 * then calls applyTo; the matching cancel route blanks those fields and calls withdraw with the
 * same kind, 'own' or 'refresher'.
 */
import type {
  getBranchList,
  getHospitalInfo,
  getHospitalList,
  inviteOtherIntoHospital,
} from '@/services/hospital'
import type { getAllDepartSubset, getDepartSubset } from '@/services/plan/plans'
import { applyTo, withdraw } from '../applications'
import { branches, branchesBelow, hospitals } from '../data/hospitals'
import { found, openRoutes, page, Refusal, type Reply, userRoutes } from '../routes'

const forAll = openRoutes({
  'POST /user/getHospitals': ({ body }): Reply<typeof getHospitalList> => {
    // In this list, hospitalId carries the hospital's userId, the key by which applyForBranch
    // looks it up.
    const rows = hospitals.map(({ userId, ...hospital }) => ({ ...hospital, hospitalId: userId }))
    return page(rows, body, 'userName')
  },

  'GET /user/getHospitalInfoByUserId/:account': ({ params }): Reply<typeof getHospitalInfo> =>
    found(hospitals.find(({ userId }) => userId === params.account)),
})

const forUsers = userRoutes({
  'GET /user/queryHosManageDepartment/:id': (): Reply<typeof getBranchList> => branches,

  'GET /user/getAllDepartSubset/:id': ({ params }): Reply<typeof getAllDepartSubset> =>
    branchesBelow(params.id),

  'GET /user/getDepartSubset/:id': ({ params }): Reply<typeof getDepartSubset> =>
    branchesBelow(params.id),

  'POST /user/applyForBranch': ({ user, body }) => {
    // Both lookups precede the write, so an unknown branch or hospital leaves user.info untouched.
    const { label } = found(branches.find(({ value }) => value === body.branch))
    const { id, userName } = found(hospitals.find(({ userId }) => userId === body.hospital))
    // hospital keeps the userId of the hospital, hospitalId its id. Meetings compare the first
    // with createUser, plans the second with their own hospitalId.
    Object.assign(user.info, {
      hospital: body.hospital,
      hospitalId: id,
      hospitalName: userName,
      verifyStatus: 'W',
      branch: body.branch,
      branchName: label,
      hospitalFormData: body.hospitalFormData,
    })
    applyTo(user, 'own', body.hospital)
  },

  'POST /user/applyForRefresherBranch': ({ user, body }) => {
    Object.assign(user.info, {
      refresherHospital: body.hospital,
      refresherVerifyStatus: 'W',
      refresherHospitalFormData: body.hospitalFormData,
    })
    applyTo(user, 'refresher', body.hospital)
  },

  'GET /user/cancleHospital': ({ user }) => {
    const left = { hospital: '', hospitalId: '', hospitalName: '', branch: '', branchName: '' }
    Object.assign(user.info, { ...left, verifyStatus: '', hospitalFormData: '' })
    withdraw(user, 'own')
  },

  'GET /user/cancleRefresher': ({ user }) => {
    const left = { refresherHospital: '', refresherVerifyStatus: '', refresherHospitalFormData: '' }
    Object.assign(user.info, left)
    withdraw(user, 'refresher')
  },

  'GET /user/inviteOtherIntoHospital/:phone': ({ user }): Reply<typeof inviteOtherIntoHospital> => {
    // One confirmed membership is enough: 'W' and 'Y' pass, 'W' and '' don't.
    if (![user.info.verifyStatus, user.info.refresherVerifyStatus].includes('Y')) {
      throw new Refusal('您还不是医院的正式会员，不能邀请用户')
    }
    return '邀请已发送，对方同意后即可加入'
  },
})

export const hospital = [...forAll, ...forUsers]
