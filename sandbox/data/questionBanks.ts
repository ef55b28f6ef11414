import type { QuestionBank } from '@/services/exam/types'
import { icon } from '../pictures'
import { manyQuestions, questions } from './questions'

/** Enough banks for a second page of the list. */
export const questionBanks: QuestionBank[] = [
  { questionTag: '基础护理题库', price: 0, iconUrl: icon('heart', 0) },
  { questionTag: '静脉治疗题库', price: 29.9, iconUrl: icon('drip', 1) },
  { questionTag: '急诊急救题库', price: 39.9, isFree: 'Y', iconUrl: icon('hospital', 2) },
  { questionTag: '呼吸专科题库', price: 19.9, iconUrl: icon('lungs', 3) },
  ...'内科 外科 妇产科 儿科 手术室 重症 血透 肿瘤'.split(' ').map((name, i) => ({
    questionTag: `${name}护理题库`,
    price: 9.9 + i,
    iconUrl: icon('book', i),
  })),
].map((bank, i) => ({ id: String(i + 1), totalCount: questions.length, ...bank }))

/** The questions of one type in a bank. One bank has many more questions than the others. */
export const questionsOf = (questionTag: string, questionType: string | number) =>
  (questionTag === '重症护理题库' ? manyQuestions : questions).filter(
    (question) => question.questionType === String(questionType),
  )
