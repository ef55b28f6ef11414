import { path } from '@/utils/path'
import type { DynamicFormRecord } from '../formRecord'
import { request } from '../request'

/** Rejects with the reason if the user may not answer. */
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
  // A question may be named "meetId", too. Its answer must not replace the id of the meeting.
  const data = { ...answers, meetId, formId, isSub, formData: JSON.stringify(answers) }
  return request((api) => api.post('/question/submitQuestionnaire', { data }))
}
