/*
 * Runs exams from admission to result: lists papers, opens an attempt, stores answers on the way,
 * takes the paper in and shows the outcome. Attempts, results and admissions belong to a user and
 * are kept in `attempts.ts`; only the examiners' QR codes are held here. Opening a paper starts
 * the attempt that the timer and the saved answers depend on, so it has to come first. Examiners
 * admit candidates in two ways, by showing a code or by scanning one, and both fill the same
 * `admitted` set. The question bank routes are joined on at the end.
 */
import { randomUUID } from 'node:crypto'
import type {
  getAdminCode,
  getAdminExamList,
  getUserPaperAnswerInfo,
} from '@/services/exam/examiner'
import type {
  getExamDetail,
  getExamList,
  getTestMsg,
  getUserExam,
  submitPaper,
} from '@/services/exam/papers'
import type {
  courseStatistics,
  getExamResultDetail,
  queryMockResultList,
} from '@/services/exam/results'
import type { LevelExam, LevelResultReply, PaperItem } from '@/services/exam/types'
import {
  examRecordOf,
  findAttempt,
  findPaper,
  forgetResult,
  handIn,
  openAttempt,
  resultOf,
  timeLeft,
} from '../../attempts'
import { now } from '../../clock'
import { type Paper, papers } from '../../data/papers'
import { found, page, Refusal, type Reply, userRoutes } from '../../routes'
import { findUserById, type User } from '../../users'
import { banks } from './banks'

/** The QR codes that examiners show, with their paper and the time when they expire. */
const admissions = new Map<string, { paperId: string; end: number }>()

/**
 * Throws instead of returning a result, so a handler has to call it before it changes or reveals
 * anything.
 */
function requireExaminer({ isExaminer }: User) {
  if (!isExaminer) throw new Refusal('您不是本场考试的监考人员')
}

/**
 * Dates are worked out from the current time, so the sample exams stay open, future or past on
 * whatever day they are viewed.
 */
function rowOf(user: User, paper: Paper): PaperItem {
  // The fields named before `...row` are held back from the list entry; three of them only steer
  // the listing, and the questions belong to the paper itself.
  const { questions, kind, opensIn, daysSinceEnd, ...row } = paper
  const result = resultOf(user, paper.id)
  // Midnight of the opening day. Seen on 10 June, `opensIn: 2` gives 12 June, and a paper without
  // `opensIn` opened seven days ago, on 3 June.
  const start = now()
    .startOf('day')
    .add(opensIn ?? -7, 'day')
  // An exam normally ends at 18:00, 21 days after its start: 3 June leads to 24 June. A past one
  // is reckoned backwards: with `daysSinceEnd: 3` on 10 June it ended on 7 June and began 14 days
  // earlier, on 24 May, and `start` isn't used.
  const end = daysSinceEnd ? now().subtract(daysSinceEnd, 'day') : start.add(21, 'day').hour(18)
  // The order of the cases in `paperStatus` matters. A result wins over everything, so a past exam
  // that the user has taken shows '1' and not '4'. Then come not yet open ('2') and ended ('4');
  // what remains is open ('3').
  return {
    ...row,
    startTime: (daysSinceEnd ? end.subtract(14, 'day') : start).format('YYYY-MM-DD HH:mm'),
    endTime: end.format('YYYY-MM-DD HH:mm'),
    paperStatus: result ? '1' : opensIn ? '2' : daysSinceEnd ? '4' : '3',
    answerId: result?.id,
    finalScore: result?.finalScore,
  }
}

const isPast = ({ daysSinceEnd }: Paper) => !!daysSinceEnd

/** The hospital's assessments in one year, by month. */
const levelExams: { [month: string]: LevelExam[] } = {
  '2026-03': [
    {
      name: '三基理论',
      date: '2026/03/12',
      type: 'A',
      score: 92,
      isGood: 'Y',
      examContent: '理论',
    },
    {
      name: '心肺复苏',
      date: '2026/03/20',
      type: 'B',
      score: 88,
      isGood: 'Y',
      examContent: '急救',
    },
  ],
  '2026-06': [
    {
      name: '院感知识',
      date: '2026/06/08',
      type: 'A',
      score: 54,
      isGood: 'N',
      examContent: '理论',
    },
  ],
}

const forUsers = userRoutes({
  'POST /testPaper/list': ({ user, body }): Reply<typeof getExamList> => {
    const { testPaperType, expire } = body
    // Mock papers are listed whatever `expire` says. The others are split into past and current
    // ones, and a missing `expire` asks for the current ones.
    const listed = papers.filter(
      (paper) =>
        paper.kind === testPaperType && (testPaperType === 'mock' || isPast(paper) === !!expire),
    )
    return page(
      listed.map((paper) => rowOf(user, paper)),
      body,
      'paperName',
    )
  },

  'GET /testPaper/getTestPaperInfo/:id': ({ user, params }): Reply<typeof getExamDetail> => {
    const paper = findPaper(params.id)
    // Fetching the paper is what opens the attempt. `submitQuestionAnswer` fails for a paper that
    // has no attempt.
    openAttempt(user, paper)
    return paper
  },

  'GET /testPaper/getTestMsg/:id': ({ user, params }): Reply<typeof getTestMsg> => {
    const attempt = findAttempt(user, params.id)
    return attempt
      ? { remainingTime: Math.max(0, timeLeft(attempt)), leafTestCount: attempt.leaveCount }
      : { remainingTime: 0 }
  },

  'GET /paperUser/getUndoneTest': ({ user }): Reply<typeof getUserExam> => {
    // Only real exams are offered for resuming; an unfinished mock paper is passed over.
    const attempt = examRecordOf(user).attempts.find(
      ({ paperId }) => findPaper(paperId).kind !== 'mock',
    )
    if (!attempt) return {}
    return {
      paperId: attempt.paperId,
      paperName: findPaper(attempt.paperId).paperName,
      examineQuestAnswerRecordModels: [...attempt.answers].map(([questionId, userAnswer]) => ({
        questionId,
        userAnswer,
      })),
    }
  },

  'POST /exam/submitQuestionAnswer': ({ user, body }) => {
    const { paperId, questionId, userAnswer = '', hasLeafCount = 0 } = body
    const attempt = found(findAttempt(user, paperId))
    // A request without a question only reports how often the user has left the page.
    if (questionId) attempt.answers.set(questionId, userAnswer)
    // The count can only grow. If 3 is stored and a reloaded page reports 1, it stays 3.
    attempt.leaveCount = Math.max(attempt.leaveCount, hasLeafCount)
  },

  'POST /paperUser/add': ({ user, body }): Reply<typeof submitPaper> => {
    const given = JSON.parse(body.answers) as { questionId: string; answer: string }[]
    // If a question was sent twice, the last answer counts.
    const sent = new Map(given.map(({ questionId, answer }) => [questionId, answer]))
    // The corrected answers are left out of this reply; `getUserPaperAnswerDetail` returns them
    // with the stored result.
    const { newAnswers, ...result } = handIn(user, findPaper(body.paperId), sent, body)
    return result
  },

  'GET /paperUser/getUserPaperAnswerDetail/:id': ({
    user,
    params,
  }): Reply<typeof getExamResultDetail> =>
    found(examRecordOf(user).results.find(({ id }) => id === params.id)),

  'POST /paperUser/list': ({ user, body }): Reply<typeof queryMockResultList> =>
    page(
      examRecordOf(user).results.filter(({ paperId }) => paperId === body.paperId),
      body,
    ),

  // Admission to an exam -------------------------------------------------------------------------

  'POST /testPaper/examiner/list': ({ user, body }): Reply<typeof getAdminExamList> => {
    // Someone who isn't an examiner gets an empty list here, not a refusal.
    const examined = papers.filter(({ kind }) => user.isExaminer && kind === body.testPaperType)
    const rows = examined.map((paper) => ({
      ...rowOf(user, paper),
      showQrStatus: paper.opensIn ? 'N' : 'Y',
    }))
    return page(rows, body, 'paperName')
  },

  'POST /testPaper/scanExaminerCode': ({ user, body }): Reply<typeof getAdminCode> => {
    requireExaminer(user)
    const encrypt = randomUUID()
    // `expireTime` is in seconds and the clock in milliseconds: 60 becomes 60000. A static code
    // gets infinity, which no time exceeds, so it lasts as long as this process keeps the map.
    const end =
      body.isStatic === 'Y' ? Number.POSITIVE_INFINITY : now().valueOf() + body.expireTime * 1000
    admissions.set(encrypt, { paperId: body.paperId, end })
    return { encrypt }
  },

  // A candidate has scanned the QR code of an examiner.
  'POST /testPaper/checkExaminerCode': ({ user, body }) => {
    const admission = admissions.get(body.encrypt)
    // An unknown code is answered in the same way as an expired one.
    if (!admission || now().valueOf() > admission.end) {
      throw new Refusal('二维码已失效，请重新扫码')
    }
    // The admission is for one paper and is stored with the candidate, where `checkExamineeCode`
    // looks for it.
    examRecordOf(user).admitted.add(admission.paperId)
  },

  // An examiner has scanned the QR code of a candidate.
  'POST /testPaper/scanExamineeCode': ({ user, body }) => {
    requireExaminer(user)
    const candidate = findUserById(body.userId)
    if (!candidate) throw new Refusal('考生不存在')
    // Here `user` is the examiner, so the admission must go to the candidate whose code was
    // scanned.
    examRecordOf(candidate).admitted.add(body.paperId)
  },

  'POST /testPaper/checkExamineeCode': ({ user, body }) => {
    if (!examRecordOf(user).admitted.has(body.paperId)) throw new Refusal('请先由监考老师扫码')
  },

  'POST /paperUser/getUserPaperAnswerInfo': ({
    user,
    body,
  }): Reply<typeof getUserPaperAnswerInfo> => {
    requireExaminer(user)
    // An unknown user fails, while a known one without a result gives an undefined `answerId`.
    return { answerId: resultOf(found(findUserById(body.userId)), body.paperId)?.id }
  },

  'POST /paperUser/delete': ({ user, body }) => {
    requireExaminer(user)
    forgetResult(body.id)
  },

  // Level assessments ----------------------------------------------------------------------------

  'POST /testPaper/courseStatistics': (): Reply<typeof courseStatistics> => [
    { id: '1', examYear: '2026' },
    { id: '2', examYear: '2025' },
  ],

  'POST /testPaper/getAllExamResult1': ({ body }): LevelResultReply => {
    // `standard` is sent as JSON text, although `json` beside it is a plain object.
    const standard = JSON.stringify({
      N1: { theory: 1, practice: 1 },
      N2: { theory: 2, practice: 1 },
    })
    // The id comes from `courseStatistics`, where '1' is the year 2026, the year of all the months
    // in `levelExams`. Other ids get an empty map.
    const monthExamMap = body.id === '1' ? levelExams : {}
    return { list: [{ finalResult: { 'EXAM-LEVEL': { standard, json: { monthExamMap } } } }] }
  },
})

export const exam = [...forUsers, ...banks]
