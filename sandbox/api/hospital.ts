import type {
  Branch,
  getBranchList,
  getHospitalInfo,
  getHospitalList,
  inviteOtherIntoHospital,
} from '@/services/hospital'
import { answers, found, openAnswers, page, type Reply } from '../answers'
import { branches, hospitals } from '../data/hospitals'

const open = openAnswers({
  'POST /user/getHospitals': ({ body }): Reply<typeof getHospitalList> => {
    const rows = hospitals.map(({ userId, ...hospital }) => ({ ...hospital, hospitalId: userId }))
    return page(rows, body, 'userName')
  },

  'GET /user/getHospitalInfoByUserId/:account': ({ params }): Reply<typeof getHospitalInfo> =>
    found(hospitals.find(({ userId }) => userId === params.account)),
})

const own = answers({
  'GET /user/queryHosManageDepartment/:id': (): Reply<typeof getBranchList> => branches,

  'GET /user/getAllDepartSubset/:id': (): Branch[] => branches,

  'POST /user/applyForBranch': ({ user, body }) => {
    const { label } = found(branches.find(({ value }) => value === body.branch))
    const { id, userName } = found(hospitals.find(({ userId }) => userId === body.hospital))
    Object.assign(user.info, {
      ...{ hospital: body.hospital, hospitalId: id, hospitalName: userName, verifyStatus: 'W' },
      ...{ branch: body.branch, branchName: label, department: label },
      hospitalFormData: body.hospitalFormData,
    })
  },

  'POST /user/applyForRefresherBranch': ({ user, body }) => {
    Object.assign(user.info, {
      refresherHospital: body.hospital,
      refresherVerifyStatus: 'W',
      refresherHospitalFormData: body.hospitalFormData,
    })
  },

  'GET /user/cancleHospital': ({ user }) => {
    const left = { hospital: '', hospitalId: '', hospitalName: '', branch: '', branchName: '' }
    Object.assign(user.info, { ...left, verifyStatus: '' })
  },

  'GET /user/cancleRefresher': ({ user }) => {
    Object.assign(user.info, { refresherHospital: '', refresherVerifyStatus: '' })
  },

  'GET /user/inviteOtherIntoHospital/:phone': (): Reply<typeof inviteOtherIntoHospital> =>
    '邀请已发送，对方同意后即可加入',
})

export const hospital = [...open, ...own]
