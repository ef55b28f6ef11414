/*
 * Covers a candidate's way through a paper: finding it, being admitted, reading the clock, saving
 * single answers and handing in all of them. `requireAdmission` works on a reply that is already
 * under way, and the examiner's QR code checks share it; the other functions build actions for
 * dispatch.
 */
import type { RequestConfig } from '@/api/client'
import type { Failure } from '@/api/failure'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import { withNumbers } from '../numbers'
import type { Page, PageQuery } from '../page'
import { request } from '../request'
import type {
  AnswerProgress,
  PaperItem,
  PaperOccasion,
  PaperResult,
  TestPaper,
  UndoneExam,
} from './types'

/** The server refuses a candidate with a failure, or with a success whose value is false or "N". */
export async function requireAdmission(reply: Promise<unknown>): Promise<true> {
  // A rejected `reply` passes through here unchanged, so its own message is kept.
  const answer = await reply
  // Only these two exact values refuse: an empty reply, `undefined`, admits the candidate. The
  // thrown object has no message.
  if (answer === false || answer === 'N') throw {} satisfies Failure
  return true
}

export const getExamList = (
  data: PageQuery & { testPaperType: 'mock' | 'real'; expire?: 'Y' | '' },
) => request<Page<PaperItem>>((api) => api.post('/testPaper/list', { data }))

export const getExamDetail = (id: string) =>
  request<TestPaper>((api) => api.get(path`/testPaper/getTestPaperInfo/${id}`))

/** `remainingTime` is in milliseconds; `leafTestCount` is how often the candidate has left the app. */
export const getTestMsg = (id: string) =>
  request(async (api) => {
    type Clock = { remainingTime?: number; leafTestCount?: number } | undefined
    const clock = await api.get<Clock>(path`/testPaper/getTestMsg/${id}`)
    // The numbers may arrive as strings: '1800000' becomes 1800000, which is 30 minutes. Without a
    // reply, the result stays `undefined`.
    return clock && withNumbers(clock, ['remainingTime', 'leafTestCount'])
  })

export const getUserExam = (cfg?: RequestConfig) =>
  request<UndoneExam | undefined>((api) => api.get('/paperUser/getUndoneTest', { cfg }))

export const checkExamAuth = (paperId: string) =>
  request((api) =>
    requireAdmission(api.post('/testPaper/checkExamineeCode', { data: { paperId } })),
  )

export const submitQuestionAnswer = (answer: AnswerProgress) => {
  // Fields outside this list are not sent, so a new one in `AnswerProgress` must be added here as
  // well.
  const data = pick(answer, [
    'paperId',
    'paperName',
    'paperIndex',
    'questionId',
    'userAnswer',
    'hasLeafCount',
    'remainingTime',
  ])
  return request((api) => api.post('/exam/submitQuestionAnswer', { data }))
}

export const submitPaper = (
  paperId: string,
  answers: { questionId: string; answer: string }[],
  { meetId, courseId, testBattleRoomId }: PaperOccasion = {},
) => {
  // An empty `testBattleRoomId` becomes `undefined`, so '' is never sent as an id.
  const data = {
    paperId,
    meetId,
    answers: JSON.stringify(answers),
    courseId,
    testBattleRoomId: testBattleRoomId || undefined,
  }
  return request<PaperResult | undefined>((api) => api.post('/paperUser/add', { data }))
}
