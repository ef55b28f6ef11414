import type { PaperQuestion, QuestionContent, QuestionOption } from '@/services/exam/types'
import { getJsonParse, parseJson } from '@/utils/json'

export const CHOICE = 11
export const CHOICES = 12
export const ESSAY = 21
export const BLANKS = 22
const JUDGEMENT = 31

export const questionTypeNames: { [type in string | number]?: string } = {
  [CHOICE]: '单选题',
  [CHOICES]: '多选题',
  [ESSAY]: '简答题',
  [BLANKS]: '填空题',
  [JUDGEMENT]: '判断题',
}

/** Empty while a question has no answer. */
export type AnswerStatus = '' | 'ANSWERED' | 'RIGHT' | 'ERROR'

/** "EMPTY": in a result, neither right nor chosen. */
export type OptionStatus = '' | 'SELECTED' | 'RIGHT' | 'ERROR' | 'EMPTY'

export type ShownOption = QuestionOption & { status: OptionStatus }

/** A question with the user's answer. */
export type QuestionItem = {
  /** Its place in the list, from 0. */
  index: number
  /** Its place in the question bank, from 0. Only set while the user practises. */
  qIndex?: number
  id: string
  /** Text, or the JSON text of a `QuestionContent`. */
  name: string
  score?: number
  /** How much of the list is done when the user reaches this question. */
  percentage: number
  /** The key of one option or of several ("ACD"), a text, or the texts of all blanks, joined by ",". */
  answer: string
  analysis?: string
  rightAnswer?: string
  type: number
  /** The number of blanks. */
  underCount: number
  options?: ShownOption[]
  status: AnswerStatus
  /** The question has been judged, and takes no other answer. */
  disabled?: boolean
  collectId?: string
}

// Reading what the server sends ----------------------------------------------------------------

/** `isInPaper`: some papers have the options in `questionId`. */
function parseOptions(
  { questionType, questionInfo, questionId }: PaperQuestion,
  isInPaper?: boolean,
): ShownOption[] | undefined {
  const plain = (options: QuestionOption[]) =>
    options.map((option): ShownOption => ({ ...option, status: '' }))
  if (Number(questionType) === JUDGEMENT) {
    return plain(['对', '错'].map((key) => ({ key, value: key })))
  }
  if (getJsonParse(questionInfo)) return plain(parseJson<QuestionOption[]>(questionInfo, []))
  const others = isInPaper ? parseJson<QuestionOption[]>(questionId, []) : []
  return others[0]?.key && others[0].value ? plain(others) : undefined
}

export const parseQuestionContent = (name: string): QuestionContent =>
  parseJson<QuestionContent>(name, { content: name })

/** "," separates the blanks. The text of one blank may contain "，". */
const countBlanks = (rightAnswer = '') => (rightAnswer ? rightAnswer.split(',').length : 0)

type Place = { index: number; total: number; isInPaper?: boolean }

export const percentageOf = (index: number, total = 0) =>
  total ? Math.floor(((index + 1) / total) * 100) : 0

/** A question of a paper or a bank, without an answer. */
export function readQuestion(
  question: PaperQuestion,
  { index, total, isInPaper }: Place,
): QuestionItem {
  const { id, questionName, questionType, questionKey, score, answer, collectId } = question
  const type = Number.parseInt(String(questionType), 10)
  return {
    index,
    id,
    name: questionName,
    score,
    percentage: percentageOf(index, total),
    answer: '',
    analysis: answer,
    rightAnswer: questionKey,
    type,
    underCount: type === BLANKS ? countBlanks(questionKey) : 0,
    options: [ESSAY, BLANKS].includes(type) ? undefined : parseOptions(question, isInPaper),
    status: '',
    collectId,
  }
}

/** A question of a result, with the user's answer and the right one. */
export function readResult(question: PaperQuestion, place: Place): QuestionItem {
  const { answer = '', questionKey = '', isRight } = question
  const item = readQuestion(question, place)
  const statusOf = ({ key }: ShownOption) =>
    questionKey.includes(key) ? 'RIGHT' : answer.includes(key) ? 'ERROR' : 'EMPTY'
  return {
    ...item,
    answer,
    // In a result, the server's `answer` is the user's answer, not the explanation.
    analysis: undefined,
    status: isRight === 'Y' ? 'RIGHT' : 'ERROR',
    options: item.options?.map((option) => ({ ...option, status: statusOf(option) })),
    disabled: true,
  }
}

// Answering ------------------------------------------------------------------------------------

export const restoreAnswer = (question: QuestionItem, answer = ''): QuestionItem => ({
  ...question,
  answer,
  status: answer ? 'ANSWERED' : '',
  options: question.options?.map((option) => ({
    ...option,
    status: answer.includes(option.key) ? 'SELECTED' : '',
  })),
})

/** `input`: the key of the pressed option, or the typed text. */
export function applyAnswer(question: QuestionItem, input: string): QuestionItem {
  if (question.type !== CHOICES) return restoreAnswer(question, input)
  const keys = new Set(question.answer)
  if (!keys.delete(input)) keys.add(input)
  return restoreAnswer(question, [...keys].sort().join(''))
}

const removeSpacesConvertComma = (text = '') => text.replaceAll('，', ',').replaceAll(' ', '')

export const isFillBlankAnswerCorrect = (answer?: string, rightAnswer?: string) =>
  removeSpacesConvertComma(rightAnswer) === removeSpacesConvertComma(answer)

/** Marks the answer as right or wrong. The question then takes no other answer. */
export function judgeAnswer(question: QuestionItem): QuestionItem {
  const { type, answer, rightAnswer, options } = question
  const isRight =
    type === BLANKS ? isFillBlankAnswerCorrect(answer, rightAnswer) : answer === rightAnswer
  const status = isRight ? 'RIGHT' : 'ERROR'
  return {
    ...question,
    status,
    disabled: true,
    options: options?.map((option) => ({ ...option, status: option.status && status })),
  }
}

/** These questions have only one answer, so the first press is judged at once. */
export const isJudgedAtOnce = ({ type }: QuestionItem) => type === CHOICE || type === JUDGEMENT

export const isJudged = ({ status }: QuestionItem) => status === 'RIGHT' || status === 'ERROR'

export const typeOption = (code: string | number) => ({
  label: questionTypeNames[code] ?? '',
  value: String(code),
})

export const allTypes = [CHOICE, CHOICES, ESSAY, BLANKS, JUDGEMENT].map(typeOption)
