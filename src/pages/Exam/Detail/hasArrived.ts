import { getUserExam } from '@/services/exam/papers'
import { getExamResultDetail, queryMockResultList } from '@/services/exam/results'
import type { Thunk } from '@/services/request'
import type { OpenPaper } from './usePaper'

type SentAnswers = { questionId: string; answer: string }[]

/**
 * Whether the server already has the paper that it has just refused. The refusal may have another reason,
 * and then the device must keep the answers. `wasSent`: an earlier attempt got no response.
 */
export const hasArrived =
  ({ id, occasion }: OpenPaper, answers: SentAnswers, wasSent?: boolean): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    const { paperId } = (await dispatch(getUserExam())) ?? {}
    if (paperId && String(paperId) === String(id)) return false
    if (!paperId && occasion.type !== 'MOCK') return true
    // The server names only one unfinished paper, and never a mock one. So the answers of the last result
    // have to show whether the paper has arrived.
    if (!wasSent) return false
    const [newest] = (await dispatch(queryMockResultList(id))).list
    const result = newest && (await dispatch(getExamResultDetail(newest.id)))
    const resultAnswers = new Map(result?.newAnswers?.map(({ id, answer = '' }) => [id, answer]))
    return answers.every(({ questionId, answer }) => resultAnswers.get(questionId) === answer)
  }
