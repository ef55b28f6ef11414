import { getUserExam } from '@/services/exam/papers'
import { getExamResultDetail, queryMockResultList } from '@/services/exam/results'
import type { Thunk } from '@/services/request'
import type { OpenPaper } from './usePaper'

type Given = { questionId: string; answer: string }[]

/**
 * Whether the server has a paper that it refuses. Its refusal alone doesn't say so, and until that is sure
 * the device keeps her answers. `wasSent`: the paper went out before.
 */
export const hasArrived =
  ({ id, occasion }: OpenPaper, given: Given, wasSent?: boolean): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    const { paperId } = (await dispatch(getUserExam())) ?? {}
    if (paperId && String(paperId) === String(id)) return false
    if (!paperId && occasion.type !== 'MOCK') return true
    // It names one unfinished paper at the most, and never a mock one: her last result tells.
    if (!wasSent) return false
    const [newest] = (await dispatch(queryMockResultList(id))).list
    const result = newest && (await dispatch(getExamResultDetail(newest.id)))
    const marked = new Map(result?.newAnswers?.map(({ id, answer = '' }) => [id, answer]))
    return given.every(({ questionId, answer }) => marked.get(questionId) === answer)
  }
