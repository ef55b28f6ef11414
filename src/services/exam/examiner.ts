import type { Page, PageQuery } from '../page'
import { request } from '../request'
import { requireAdmission } from './papers'
import type { PaperItem } from './types'

export const getAdminExamList = (data: PageQuery & { testPaperType?: 'mock' | 'real' }) =>
  request<Page<PaperItem>>((api) => api.post('/testPaper/examiner/list', { data }))

/** Resolves with the content of the QR code that candidates scan. `expireTime` is in seconds. */
export const getAdminCode = (paperId: string, expireTime = 300, isStatic: 'Y' | 'N' = 'N') => {
  const data = { paperId, expireTime, isStatic }
  return request<{ encrypt: string }>((api) => api.post('/testPaper/scanExaminerCode', { data }))
}

export const checkAdminCode = (encrypt: string) =>
  request((api) =>
    requireAdmission(api.post('/testPaper/checkExaminerCode', { data: { encrypt } })),
  )

export const checkUserCode = (paperId: string, userId: string) =>
  request((api) =>
    requireAdmission(api.post('/testPaper/scanExamineeCode', { data: { paperId, userId } })),
  )

export const getUserPaperAnswerInfo = (data: { paperId: string; userId: string }) =>
  request<{ answerId?: string } | undefined>((api) =>
    api.post('/paperUser/getUserPaperAnswerInfo', { data }),
  )

/** Deletes the answer sheet `id`, so that the candidate can take the paper again. */
export const deletePaper = (data: { id: string; paperId: string }) =>
  request((api) => api.post('/paperUser/delete', { data }))
