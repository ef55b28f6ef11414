/*
 * Offers one rotation for student nurses and records who has applied for it. A client gets the
 * rotation from the list, then its stages and quotas by id, and the places already taken. Applying
 * writes to two stores: taken, which all users share, and choices, which belongs to one user. A
 * non-empty choices list is what marks a user as having applied, and it is also the source of the
 * overview of her applications.
 */
import dayjs from 'dayjs'
import type {
  getApplyList,
  getRotationList,
  queryDetail,
  queryList,
  RotationStage,
  StageChoice,
} from '@/services/rotation'
import { branches } from '../data/hospitals'
import { found, Refusal, type Reply, userRoutes } from '../routes'
import { perUser } from '../users'

/**
 * Read once when the module loads; the dates and titles below all derive from it. In 2025 the
 * rotation runs from 2025-03-01 to 2026-01-31, with the second stage crossing into the new year.
 */
const year = dayjs().year()
const unit = {
  unitName: '云州市第一人民医院',
  startDate: `${year}-03-01`,
  endDate: `${year + 1}-01-31`,
}
const unitData = JSON.stringify([unit])

/**
 * The ids become 1 and 2, as numbers, while taken and the replies hold them as strings. The
 * rotationalId must equal the part that the list route returns, because clients ask for the stages
 * with it.
 */
const stages: RotationStage[] = [
  { startDate: `${year}-03-01`, endDate: `${year}-08-31`, departmentIds: '101,102,105' },
  { startDate: `${year}-09-01`, endDate: `${year + 1}-01-31`, departmentIds: '101,103,107' },
].map((stage, index) => ({ ...stage, id: index + 1, rotationalId: '1' }))

/**
 * The places of each department, the same for every stage. Object.entries turns the numeric keys
 * into strings, so the reply has { id: '101', count: 5 }. In stage 1, two of those five are taken
 * at the start.
 */
const quotas = { 101: 5, 102: 3, 103: 4, 105: 2, 107: 3 }

/** The places that are already taken. The emergency department (105) has none left. */
const taken = [
  { stageId: '1', departmentId: '101', count: 2 },
  { stageId: '1', departmentId: '105', count: 2 },
  { stageId: '2', departmentId: '101', count: 3 },
]

const choices = perUser((): StageChoice[] => [])

export const rotation = userRoutes({
  'POST /nurseRotationalApply/getNurseRotationalList': ({
    user,
    body,
  }): Reply<typeof getRotationList> => {
    const isApply = choices(user).length > 0
    const rotationalTitle = `${year}年实习护士轮岗`
    return body.createBy === 'YZYY01' ? [{ part: '1', rotationalTitle, unitData, isApply }] : []
  },

  'GET /nurseRotationalApply/getNurseRotationalById/:id': ({
    params,
  }): Reply<typeof queryDetail> => ({
    stageData: stages.filter(({ rotationalId }) => rotationalId === params.id),
    departmentData: JSON.stringify(Object.entries(quotas).map(([id, count]) => ({ id, count }))),
  }),

  'POST /nurseRotationalApply/getCountDepartments': (): Reply<typeof queryList> => taken,

  'POST /nurseRotationalApply/batchNurseRotationalApply': ({ user, body }) => {
    // Checked before anything is written, so a refused second application uses up no places.
    if (choices(user).length) throw new Refusal('您已申请过该轮岗')
    for (const { stageId, departmentId } of body as StageChoice[]) {
      // Adds a row with a count of 1 instead of raising an existing count. Several rows can
      // therefore share a stage and department, and the places taken are their sum.
      taken.push({ stageId: String(stageId), departmentId, count: 1 })
    }
    choices(user).push(...body)
  },

  'POST /nurseRotationalApply/getUserAllRotational': ({ user }): Reply<typeof getApplyList> => {
    if (!choices(user).length) return []
    const applyData = choices(user).map(({ stageId, departmentId }) => {
      // The ids in stages are numbers, so a stageId that arrives as '2' has to be converted before
      // the strict comparison.
      const { startDate, endDate } = found(stages.find(({ id }) => id === Number(stageId)))
      return {
        id: String(stageId),
        rotationalTitle: `${year}年实习护士轮岗`,
        userName: user.info.userName,
        hospital: unit.unitName,
        unitData,
        startDate,
        endDate,
        department: branches.find(({ value }) => value === departmentId)?.label,
      }
    })
    // There is one rotation, so all the chosen stages go into the applyData of a single entry.
    return [{ rotationalId: '1', teacherIds: '7, 5', teacherNames: '韩梅, 吴桂芳', applyData }]
  },
})
