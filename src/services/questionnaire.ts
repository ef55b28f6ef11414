import type { RequestConfig } from '@/api/client'
import { path } from '@/utils/path'
import type { DynamicFormRecord } from './formRecord'
import type { Page, PageQuery } from './page'
import { request } from './request'

export type Questionnaire = {
  id: string
  formName: string
  fillDate?: string
  /** "Y" once the user has answered. */
  isFill?: string
}

/** `formData` holds the answers as JSON text. */
type Answers = { userId: string; formId: string; formData: string }

/** All answers of one participant in a study, as JSON text with a section for each form. */
export type ResearchRecord = { data?: string }

export const getDynamicForms = (query: PageQuery & { formType?: string }) => {
  const data = { formType: 'HospitalQuestion', ...query }
  return request<Page<Questionnaire>>((api) => api.post('/dynamicForm/dynamicForms', { data }))
}

export const getFormDataById = (id: string, cfg?: RequestConfig) =>
  request<Pick<DynamicFormRecord, 'formData'> | undefined>((api) =>
    api.get(path`/dynamicForm/getFormDataById/${id}`, { cfg }),
  )

/** `meetId` names the group of scales that the form belongs to, such as "51FORM". */
export const addFormData = (data: Answers & { meetId?: string }) =>
  request((api) => api.post('/dynamicForm/addFormData', { data }))

export const editFormData = (data: Answers) =>
  request((api) => api.post('/dynamicForm/editFormData', { data }))

export const getFormData = (data: { topicId: string; userId: string }) =>
  request<ResearchRecord | undefined>((api) =>
    api.post('/research/common/data/getFormData', { data }),
  )

/** `data` replaces the whole record; `formName` is the section that has changed. */
export const addOrUpdateFormData = (data: {
  topicId: string
  userId: string
  data: string
  isCache: 'N'
  formName: string
}) => request((api) => api.post('/research/common/data/insertOrUpdate', { data }))
