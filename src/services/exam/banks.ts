import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import { withNumbers } from '../numbers'
import { asList, asPage, type Page, type PageQuery } from '../page'
import { existingOrder, type Order, type PayOrderRequest } from '../payment'
import { request } from '../request'
import type { Practice, PracticeQuestion, PracticeRecord, QuestionBank } from './types'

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

/** Asks whether the user has paid for a bank. */
export const updateQuestionBuyInfo = (courseFid: string) =>
  request(async (api) => {
    type Bank = { courseFid?: string; hasPay?: string }
    const data = { courseFid }
    return (await api.post<Bank>('/QuestionTagPrice/checkHasPayed', { data })) ?? {}
  })

export const insertQuestionTagPrice = (order: PayOrderRequest & { courseFid: string }) => {
  const data = pick(order, ['courseFid', 'environment', 'payWay'])
  return request((api) =>
    api.post<Order>('/QuestionTagPrice/insert', { data }).catch(existingOrder('courseOrderInfo')),
  )
}

export const queryQuestionTag = (data: { questionType: number }) =>
  request((api) => api.post<string[]>('/testPaper/queryQuestionTag', { data }).then(asList))

/** The types of questions in a bank. */
export const queryTypeByTag = (tag: string) =>
  request((api) => api.get<string[]>(path`/QuestionTagPrice/queryTypeByTag/${tag}`).then(asList))

/** Resolves with the next question from mock papers, or with nothing at the end. */
export const getTestPaper = (data: Practice) =>
  request((api) => api.post<PracticeQuestion>('/testPaper/mock', { data }).then(readNext))

export const recordMock = (data: object) =>
  request((api) => api.post('/testPaper/recordMock', { data }))

/** Resolves with the next question of a bank, or with nothing at the end. */
export const getMockQuestion = (data: Practice) =>
  request((api) => api.post<PracticeQuestion>('/QuestionTagPrice/mock', { data }).then(readNext))

const readNext = (question?: PracticeQuestion) =>
  question && withNumbers(question, ['count', 'totalCount'])

export const saveQuestionRecord = (record: PracticeRecord, answers: object[]) => {
  const data = { ...record, answers: JSON.stringify(answers) }
  return request((api) => api.post('/QuestionTagPrice/saveRecord', { data }))
}

export const getQuestionRecord = (data: PageQuery) =>
  request((api) =>
    api
      .post<Page<PracticeRecord & { mongoId: string }>>('/QuestionTagPrice/recordLog', { data })
      .then(asPage),
  )
