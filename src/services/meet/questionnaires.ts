import { path } from '@/utils/path'
import type { DynamicFormRecord } from '../formRecord'
import { request } from '../request'

/** Rejects when the user may not answer, and says why. */
export const checkQuestionnaire = (meetId: string, formId: string) =>
  request((api) => api.post('/question/getQuestionnaire', { data: { meetId, formId } }))

export const getMeetQuestionnaireByformId = (meetId: string, formId: string) =>
  request<DynamicFormRecord>((api) =>
    api.get(path`/question/getMeetQuestionnaire/${meetId}/${formId}`),
  )

export const submitQuestionnaire = (
  meetId: string,
  isSub: number,
  formId: string,
  answers: Record<string, unknown>,
) => {
  // A question may be called "meetId", too; it must not send the answers elsewhere.
  const data = { ...answers, meetId, formId, isSub, formData: JSON.stringify(answers) }
  return request((api) => api.post('/question/submitQuestionnaire', { data }))
}
