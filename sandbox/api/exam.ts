import type { getUserExam } from '@/services/exam'
import { answers, type Reply } from '../answers'

export const exam = answers({
  'GET /paperUser/getUndoneTest': (): Reply<typeof getUserExam> => ({}),
})
