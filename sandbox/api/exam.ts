import { randomUUID } from 'node:crypto'
import type { getAdminCode, getUserExam } from '@/services/exam'
import { answers, Refusal, type Reply } from '../answers'
import { now } from '../clock'
import { isUser, type User } from '../users'

/** The codes that examiners show, and until when they let candidates in. */
const admissions = new Map<string, number>()

function requireExaminer({ isExaminer }: User) {
  if (!isExaminer) throw new Refusal('您不是本场考试的监考人员')
}

export const exam = answers({
  'GET /paperUser/getUndoneTest': (): Reply<typeof getUserExam> => ({}),

  'POST /testPaper/scanExaminerCode': ({ user, body }): Reply<typeof getAdminCode> => {
    requireExaminer(user)
    const encrypt = randomUUID()
    const end =
      body.isStatic === 'Y' ? Number.POSITIVE_INFINITY : now().valueOf() + body.expireTime * 1000
    admissions.set(encrypt, end)
    return { encrypt }
  },

  // An examiner's code, scanned by a candidate.
  'POST /testPaper/checkExaminerCode': ({ body }) => {
    if (now().valueOf() > (admissions.get(body.encrypt) ?? 0))
      throw new Refusal('二维码已失效，请重新扫码')
  },

  // A candidate's code, scanned by an examiner.
  'POST /testPaper/scanExamineeCode': ({ user, body }) => {
    requireExaminer(user)
    if (!isUser(body.userId)) throw new Refusal('考生不存在')
  },
})
