import { path } from '@/utils/path'
import type { Page, PageQuery } from '../page'
import { request } from '../request'
import type { KeptQuestion, PaperQuestion } from './types'

/** `useType`: 1 for questions that the user has collected ("收藏"), 2 for those that she got wrong. */
export const getQuestionErroOrCollect = (data: PageQuery & { useType: 1 | 2 }) =>
  request<Page<KeptQuestion>>((api) => api.post('/questionCol/list', { data }))

export const getOneQuestionDetail = (id: string) =>
  request<PaperQuestion | undefined>((api) => api.get(path`/questionCol/queryQuestion/${id}`))

/** Resolves with the id that `delQuestionErrorOrCollect` takes. */
export const addQuestionCollect = (questionId: string) =>
  request<string>((api) => api.post('/questionCol/add', { data: { questionId } }))

export const delQuestionErrorOrCollect = (id: string) =>
  request((api) => api.get(path`/questionCol/del/${id}`))
