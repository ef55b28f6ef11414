/*
 * Loads the result of an exam or a practice by its id, and converts its answers with `readResult`
 * into questions that can be shown. Missing data is thrown as a failure with its own message.
 */
import { useRecord } from '@/hooks/useRecord'
import type { ExamScreens } from '@/routes/routes'
import { getExamResultDetail, getQuestionResultDetail } from '@/services/exam/results'
import type { PaperResult } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { type QuestionItem, readResult } from './questions'

type Result = PaperResult & { questions: QuestionItem[] }

export function useResult({ id, type }: Pick<ExamScreens['Result'], 'id' | 'type'>) {
  const dispatch = useDispatch()
  return useRecord(
    id,
    async (): Promise<Result> => {
      if (!id) throw { code: 0, msg: '试卷不存在' }
      const getDetail = type === 'QUESTION' ? getQuestionResultDetail : getExamResultDetail
      const result = await dispatch(getDetail(id))
      const { newAnswers } = result ?? {}
      // An empty list passes this check and gives a result without questions.
      if (!newAnswers) throw { code: 0, msg: '试卷信息尚未初始化' }
      const total = newAnswers.length
      // `total` is needed for each question's percentage: the second of 4 gets 50.
      const questions = newAnswers.map((one, index) => readResult(one, { index, total }))
      return { ...result, questions }
    },
    '考核结果加载失败',
  )
}
