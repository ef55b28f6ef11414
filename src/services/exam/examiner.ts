import type { Page, PageQuery } from '../page'
import { request } from '../request'
import { admission } from './papers'
import type { PaperItem } from './types'

export const getAdminExamList = (data: PageQuery & { testPaperType?: 'mock' | 'real' }) =>
  request<Page<PaperItem>>((api) => api.post('/testPaper/examiner/list', { data }))

/** The content of the code that candidates scan; it expires after so many seconds. */
export const getAdminCode = (paperId: string, expireTime = 300, isStatic: 'Y' | 'N' = 'N') => {
  const data = { paperId, expireTime, isStatic }
  return request<{ encrypt: string }>((api) => api.post('/testPaper/scanExaminerCode', { data }))
}

export const checkAdminCode = (encrypt: string) =>
  request((api) => admission(api.post('/testPaper/checkExaminerCode', { data: { encrypt } })))

export const checkUserCode = (paperId: string, userId: string) =>
  request((api) =>
    admission(api.post('/testPaper/scanExamineeCode', { data: { paperId, userId } })),
  )

export const getUserPaperAnswerInfo = (data: { paperId: string; userId: string }) =>
  request<{ answerId?: string } | undefined>((api) =>
    api.post('/paperUser/getUserPaperAnswerInfo', { data }),
  )

/** Deletes the answer sheet `id`, so that the candidate can take the paper again. */
export const deletePaper = (data: { id: string; paperId: string }) =>
  request((api) => api.post('/paperUser/delete', { data }))
