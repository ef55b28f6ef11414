/*
 * Fetches results at several scales: one answer sheet or practice record in detail, the attempts
 * at a paper, and a year's exams by level. The last reply is deeply nested and partly JSON text,
 * so `readLevelResult` reduces it to two maps that are always present together.
 */
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { asList, asPage, type Page } from '../page'
import { request } from '../request'
import type {
  AssessmentYear,
  LevelResult,
  LevelResultReply,
  PaperAttempt,
  PaperResult,
} from './types'

export const getExamResultDetail = (id: string) =>
  request<PaperResult | undefined>((api) =>
    api.get(path`/paperUser/getUserPaperAnswerDetail/${id}`),
  )

export const getQuestionResultDetail = (id: string) =>
  request<PaperResult | undefined>((api) => api.get(path`/QuestionTagPrice/recordLogInfo/${id}`))

export const queryMockResultList = (paperId: string) => {
  // A single page is fetched, so attempts beyond the first 20 don't appear.
  const data = { paperId, pageSize: 20, pageIndex: 1 }
  return request((api) => api.post<Page<PaperAttempt>>('/paperUser/list', { data }).then(asPage))
}

export const getResultByNow = (id: string) =>
  request((api) => api.get(path`/userAnswer/getResultByNow/${id}`))

export const queryResultDetail = (answerId: string) =>
  request((api) => api.post('/userAnswer/queryResultDetail', { data: { answerId } }))

export const courseStatistics = () =>
  request((api) =>
    api.post<AssessmentYear[]>('/testPaper/courseStatistics', { data: {} }).then(asList),
  )

/** Returns nothing if the hospital has no results by level. */
const readLevelResult = (reply?: LevelResultReply): LevelResult | undefined => {
  // Only the first entry of `list` counts. A gap anywhere on this path gives `undefined` instead
  // of throwing.
  const result = reply?.list?.[0]?.finalResult?.['EXAM-LEVEL']
  return (
    result && {
      standard: parseJson<LevelResult['standard']>(result.standard, {}),
      monthExamMap: result.json?.monthExamMap ?? {},
    }
  )
}

export const getAllExamResult = (year: { id: string; hospital?: string }) => {
  // The fixed fields come last, so nothing in `year` can override them.
  const data = { ...year, queryType: 'simple', type: 'EXAM' }
  return request(async (api) =>
    readLevelResult(await api.post('/testPaper/getAllExamResult1', { data })),
  )
}
