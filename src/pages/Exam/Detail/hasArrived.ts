import { getUserExam } from '@/services/exam/papers'
import { getExamResultDetail, queryMockResultList } from '@/services/exam/results'
import type { Thunk } from '@/services/request'
import type { OpenPaper } from './usePaper'

type SentAnswers = { questionId: string; answer: string }[]

/**
 * Finds out why the server has refused a paper. Returns true if it already has the paper. After any other
 * refusal, the device must keep the answers. `wasSent`: an earlier attempt got no response.
 */
export const hasArrived =
  ({ id, occasion }: OpenPaper, answers: SentAnswers, wasSent?: boolean): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    const { paperId } = (await dispatch(getUserExam())) ?? {}
    if (paperId && String(paperId) === String(id)) return false
    if (!paperId && occasion.type !== 'MOCK') return true
    // `getUserExam` returns only one unfinished paper, and never a mock one. If it says nothing about this
    // paper, the paper has arrived if the latest result contains the same answers.
    if (!wasSent) return false
    const [newest] = (await dispatch(queryMockResultList(id))).list
    const result = newest && (await dispatch(getExamResultDetail(newest.id)))
    const resultAnswers = new Map(result?.newAnswers?.map(({ id, answer = '' }) => [id, answer]))
    return answers.every(({ questionId, answer }) => resultAnswers.get(questionId) === answer)
  }
