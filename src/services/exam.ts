/*
 * Talks to the server about exams: taking papers, examining candidates, reading results and
 * practising with question banks. Calls hand `request` a callback, and those that let somebody in
 * share `admission`, which turns a negative answer into a failure. Fields are picked or rebuilt
 * where a caller may hold more than should go out, and answers to whole papers and practices
 * travel as JSON text. A question bank is bought like a course: an order that already exists is
 * taken up again through `existingOrder`.
 */
import type { RequestConfig } from '@/api/client'
import type { Failure } from '@/api/failure'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import type {
  AnswerProgress,
  AssessmentOverview,
  AssessmentYear,
  KeptQuestion,
  LevelResult,
  LevelResultReply,
  MeetExamResult,
  PaperAttempt,
  PaperItem,
  PaperOccasion,
  PaperQuestion,
  PaperResult,
  Practice,
  PracticeQuestion,
  PracticeRecord,
  QuestionBank,
  TestPaper,
  UndoneExam,
} from './exam.types'
import { asList, type Page, type PageQuery } from './page'
import { existingOrder, type Order, type PayOrderRequest } from './payment'
import { request } from './request'

/** The server lets somebody in by a success and turns her away by a failure, or by a plain no. */
async function admission(reply: Promise<unknown>): Promise<true> {
  // A failure from the server is rethrown by this `await` as it is, so its message reaches the
  // caller.
  const answer = await reply
  // Only these two values refuse. Anything else lets in, an undefined reply included. The failure
  // thrown here is empty, so callers need a message of their own for it.
  if (answer === false || answer === 'N') throw {} satisfies Failure
  return true
}

// The candidate's papers -----------------------------------------------------------------------

export const getExamList = (
  data: PageQuery & { testPaperType: 'mock' | 'real'; expire?: 'Y' | '' },
) => request<Page<PaperItem>>((api) => api.post('/testPaper/list', { data }))

export const getExamDetail = (id: string) =>
  request<TestPaper>((api) => api.get(path`/testPaper/getTestPaperInfo/${id}`))

/** The milliseconds that are left, and how often the app has been left. */
export const getTestMsg = (id: string) =>
  request<{ remainingTime?: number; leafTestCount?: number }>((api) =>
    api.get(path`/testPaper/getTestMsg/${id}`),
  )

/**
 * Resolves with undefined when no exam is left open, so callers have to check before they use it.
 */
export const getUserExam = (cfg?: RequestConfig) =>
  request<UndoneExam | undefined>((api) => api.get('/paperUser/getUndoneTest', { cfg }))

/**
 * Resolves with true or fails; callers don't have to look at a result.
 */
export const checkExamAuth = (paperId: string) =>
  request((api) => admission(api.post('/testPaper/checkExamineeCode', { data: { paperId } })))

export const submitQuestionAnswer = (answer: AnswerProgress) => {
  // Screens may keep more beside an answer, such as its status, and that must not go out. A new
  // field has to be added to this list as well, or it is silently left behind.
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
  // The server takes the answers as one string: answer A to question q becomes
  // `[{"questionId":"q","answer":"A"}]`. An empty `testBattleRoomId` becomes undefined, so that a
  // paper outside a battle doesn't carry an empty id.
  const data = {
    paperId,
    meetId,
    answers: JSON.stringify(answers),
    courseId,
    testBattleRoomId: testBattleRoomId || undefined,
  }
  // The result may be undefined even though the paper was accepted.
  return request<PaperResult | undefined>((api) => api.post('/paperUser/add', { data }))
}

// The examiner's papers ------------------------------------------------------------------------

export const getAdminExamList = (data: PageQuery & { testPaperType?: 'mock' | 'real' }) =>
  request<Page<PaperItem>>((api) => api.post('/testPaper/examiner/list', { data }))

/** The content of the code that candidates scan; it expires after so many seconds. */
export const getAdminCode = (paperId: string, expireTime = 300, isStatic: 'Y' | 'N' = 'N') => {
  // By default the code lasts 300 seconds, which is five minutes, and isn't static. A screen that
  // shows it for longer has to ask for a new one in time.
  const data = { paperId, expireTime, isStatic }
  return request<{ encrypt: string }>((api) => api.post('/testPaper/scanExaminerCode', { data }))
}

/**
 * Like `checkExamAuth`, resolves with true or fails, because the answer goes through `admission`.
 */
export const checkAdminCode = (encrypt: string) =>
  request((api) => admission(api.post('/testPaper/checkExaminerCode', { data: { encrypt } })))

export const checkUserCode = (paperId: string, userId: string) =>
  request((api) =>
    admission(api.post('/testPaper/scanExamineeCode', { data: { paperId, userId } })),
  )

/**
 * Both the whole reply and its `answerId` may be missing, so check both before using the id.
 */
export const getUserPaperAnswerInfo = (data: { paperId: string; userId: string }) =>
  request<{ answerId?: string } | undefined>((api) =>
    api.post('/paperUser/getUserPaperAnswerInfo', { data }),
  )

/** Deletes the answer sheet `id`, so that the candidate can take the paper again. */
export const deletePaper = (data: { id: string; paperId: string }) =>
  request((api) => api.post('/paperUser/delete', { data }))

// Results --------------------------------------------------------------------------------------

export const getExamResultDetail = (id: string) =>
  request<PaperResult | undefined>((api) =>
    api.get(path`/paperUser/getUserPaperAnswerDetail/${id}`),
  )

/**
 * Gives the same type as `getExamResultDetail` but asks for a practice log, so the ids of the two
 * can't be exchanged.
 */
export const getQuestionResultDetail = (id: string) =>
  request<PaperResult | undefined>((api) => api.get(path`/QuestionTagPrice/recordLogInfo/${id}`))

export const queryMockResultList = (paperId: string) => {
  // The page is fixed: callers get at most the first 20 attempts and can't ask for more.
  const data = { paperId, pageSize: 20, pageIndex: 1 }
  return request<Page<PaperAttempt>>((api) => api.post('/paperUser/list', { data }))
}

export const getResultByNow = (id: string) =>
  request((api) => api.get(path`/userAnswer/getResultByNow/${id}`))

export const queryResultDetail = (answerId: string) =>
  request((api) => api.post('/userAnswer/queryResultDetail', { data: { answerId } }))

/**
 * `asList` makes sure that callers get a list even if the reply is undefined.
 */
export const courseStatistics = () =>
  request((api) =>
    api.post<AssessmentYear[]>('/testPaper/courseStatistics', { data: {} }).then(asList),
  )

/** Nothing when the hospital keeps no results by level. */
export const readLevelResult = ({ list }: LevelResultReply): LevelResult | undefined => {
  // Only the first entry counts, and a gap at any step gives undefined. `standard` is JSON text
  // inside the reply: `{"N1":{"theory":4}}` becomes an object, and text that can't be parsed
  // becomes an empty one. `monthExamMap` needs no parsing and is empty if missing.
  const result = list?.[0]?.finalResult?.['EXAM-LEVEL']
  return (
    result && {
      standard: parseJson<LevelResult['standard']>(result.standard, {}),
      monthExamMap: result.json?.monthExamMap ?? {},
    }
  )
}

/** The results of an assessment year. */
export const getAllExamResult = (year: { id: string; hospital?: string }) => {
  // The fixed fields come after the spread, so nothing in `year` can replace them.
  const data = { ...year, queryType: 'simple', type: 'EXAM' }
  return request(async (api) =>
    readLevelResult(await api.post('/testPaper/getAllExamResult1', { data })),
  )
}

// Question banks and practice ------------------------------------------------------------------

export const getQuestionTagPrice = (data: PageQuery) =>
  request<Page<QuestionBank>>((api) => api.post('/QuestionTagPrice/list', { data }))

/** The banks that the user has bought. */
export const getMyQuestion = (data: PageQuery) =>
  request<Page<QuestionBank>>((api) => api.post('/QuestionTagPrice/tagOrderlist', { data }))

/** The banks that the user has practised with. */
export const getIsMadeInfoByMongo = () =>
  request((api) =>
    api
      .post<{ questionTag: string }[]>('/QuestionTagPrice/getIsMadeInfoByMongo', { data: {} })
      .then(asList),
  )

/**
 * Answers for one bank only. The reply names the bank again in `courseFid`, so that the state can
 * change that entry and keep the others.
 */
export const updateQuestionBuyInfo = (courseFid: string) =>
  request<{ courseFid: string; hasPay?: string }>((api) =>
    api.post('/QuestionTagPrice/checkHasPayed', { data: { courseFid } }),
  )

export const insertQuestionTagPrice = (order: PayOrderRequest & { courseFid: string }) => {
  // An order may hold more, such as `payType`, which isn't sent for a bank. If the server refuses
  // with code 98 because an order exists, `existingOrder` resolves with the one found under
  // `courseOrderInfo`.
  const data = pick(order, ['courseFid', 'environment', 'payWay'])
  return request((api) =>
    api.post<Order>('/QuestionTagPrice/insert', { data }).catch(existingOrder('courseOrderInfo')),
  )
}

export const queryQuestionTag = (data: { questionType: string }) =>
  request((api) => api.post<string[]>('/testPaper/queryQuestionTag', { data }).then(asList))

/** The types of the questions that a bank holds. */
export const queryTypeByTag = (tag: string) =>
  request((api) => api.get<string[]>(path`/QuestionTagPrice/queryTypeByTag/${tag}`).then(asList))

/** The next question of mock papers; nothing when there is none. */
export const getTestPaper = (data: Practice) =>
  request<PracticeQuestion | undefined>((api) => api.post('/testPaper/mock', { data }))

/** The next question of a bank; nothing when there is none. */
export const recordMock = (data: object) =>
  request((api) => api.post('/testPaper/recordMock', { data }))

/**
 * Takes the same `Practice` as `getTestPaper` and can also resolve with undefined, which callers
 * have to handle as the end of the practice.
 */
export const getMockQuestion = (data: Practice) =>
  request<PracticeQuestion | undefined>((api) => api.post('/QuestionTagPrice/mock', { data }))

export const saveQuestionRecord = (record: PracticeRecord, answers: object[]) => {
  // `answers` comes after the spread, so the text made here wins over any `answers` in the record.
  const data = { ...record, answers: JSON.stringify(answers) }
  return request((api) => api.post('/QuestionTagPrice/saveRecord', { data }))
}

/**
 * Each row carries a `mongoId` beside the saved record.
 */
export const getQuestionRecord = (data: PageQuery) =>
  request<Page<PracticeRecord & { mongoId: string }>>((api) =>
    api.post('/QuestionTagPrice/recordLog', { data }),
  )

// Wrong and collected questions ----------------------------------------------------------------

/** `useType`: 1 collected questions, 2 wrong ones. */
export const getQuestionErroOrCollect = (data: PageQuery & { useType: 1 | 2 }) =>
  request<Page<KeptQuestion>>((api) => api.post('/questionCol/list', { data }))

/**
 * Resolves with undefined if the server sends no question for the id.
 */
export const getOneQuestionDetail = (id: string) =>
  request<PaperQuestion | undefined>((api) => api.get(path`/questionCol/queryQuestion/${id}`))

/** Resolves with the id that takes the question out of the collection again. */
export const addQuestionCollect = (questionId: string) =>
  request<string>((api) => api.post('/questionCol/add', { data: { questionId } }))

/**
 * `id` is that of the entry in the collection, as `addQuestionCollect` resolves with, and not that
 * of the question. A screen that lets the user undo has to keep it.
 */
export const delQuestionErrorOrCollect = (id: string) =>
  request((api) => api.get(path`/questionCol/del/${id}`))

// The assessment of a meeting ------------------------------------------------------------------

export const queryMeetTestResult = (columnId: string, meetId: string) =>
  request<MeetExamResult>((api) =>
    api.post('/question/getMeetTestResult', { data: { columnId, meetId } }),
  )

/**
 * May resolve with undefined, unlike `queryMeetTestResult`, whose type promises a result.
 */
export const myMeetAssessmentOverview = (meetId: string) =>
  request<AssessmentOverview | undefined>((api) =>
    api.post('/question/myMeetAssessmentOverview', { data: { meetId } }),
  )
