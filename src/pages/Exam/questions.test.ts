import type { PaperQuestion } from '@/services/exam/types'
import {
  applyAnswer,
  isFillBlankAnswerCorrect,
  judgeAnswer,
  parseQuestionContent,
  readQuestion,
  readResult,
} from './questions'

const options = (keys: string) =>
  JSON.stringify([...keys].map((key) => ({ key, value: `${key}项` })))
const question = (type: number, more: Partial<PaperQuestion> = {}) =>
  ({ id: 'q', questionName: '题', questionType: `${type}`, ...more }) as PaperQuestion
const read = (one: PaperQuestion) => readQuestion(one, { index: 0, total: 3, isInPaper: true })
const statuses = ({ options }: { options?: { key: string; status: string }[] }) =>
  options?.map(({ key, status }) => `${key}:${status}`)

test.each([
  ['the option that was pressed last', 11, ['C', 'A'], 'A'],
  ['every option that was pressed once, in their order', 12, ['C', 'A', 'B', 'C'], 'AB'],
  ['nothing when all are taken back', 12, ['A', 'A'], ''],
  ['right or wrong as a word', 31, ['错'], '错'],
  ['the text as it stands', 21, ['先评估', '先评估，再处理'], '先评估，再处理'],
])('an answer is %s', (_, type, presses, answer) => {
  const item = presses.reduce(applyAnswer, read(question(type, { questionInfo: options('CAB') })))
  expect(item).toMatchObject({ answer, status: answer && 'ANSWERED' })
  const chosen = item.options?.filter(({ status }) => status).map(({ key }) => key)
  if (item.options) expect(chosen?.sort().join('')).toBe(answer)
})

test.each([
  ['in their own field', { questionInfo: options('AB') }, ['A:', 'B:']],
  ['in the other field', { questionId: options('AB') }, ['A:', 'B:']],
  ['in an id that is only an id', { questionId: '12' }, undefined],
  ['broken', { questionInfo: '[{"key":' }, undefined],
])('options stand %s', (_, fields, expected) => {
  expect(statuses(read(question(11, fields)))).toEqual(expected)
})

test.each([
  [undefined, 0],
  ['洗手', 1],
  ['洗手，戴手套', 1],
  ['洗手,戴手套,核对', 3],
])('the right answer %s has %i blanks', (questionKey, count) => {
  expect(read(question(22, { questionKey })).underCount).toBe(count)
})

test.each([
  ['洗手，戴 手套', '洗手,戴手套', true],
  ['abc', 'Abc', false],
  ['洗手　', '洗手', false],
  ['', undefined, true],
])('"%s" for "%s": %s', (answer, right, isRight) => {
  expect(isFillBlankAnswerCorrect(answer, right)).toBe(isRight)
})

test('judging colours what she chose, and locks it', () => {
  const item = read(question(12, { questionInfo: options('ABC'), questionKey: 'AC' }))
  const judged = judgeAnswer(['A', 'B'].reduce(applyAnswer, item))
  expect(judged).toMatchObject({ status: 'ERROR', disabled: true })
  expect(statuses(judged)).toEqual(['A:ERROR', 'B:ERROR', 'C:'])
  expect(judgeAnswer(['C', 'A'].reduce(applyAnswer, item)).status).toBe('RIGHT')
})

test.each([
  ['AB', ['A:RIGHT', 'B:ERROR', 'C:RIGHT', 'D:EMPTY']],
  [undefined, ['A:RIGHT', 'B:EMPTY', 'C:RIGHT', 'D:EMPTY']],
])('a result with the answer %s shows the right options, too', (answer, expected) => {
  const one = question(12, { questionInfo: options('ABCD'), questionKey: 'AC', answer })
  expect(statuses(readResult(one, { index: 0, total: 1 }))).toEqual(expected)
})

test.each([
  ['{"content":"听诊","videoUrl":"/a.mp4"}', { content: '听诊', videoUrl: '/a.mp4' }],
  ['{用法}是什么？', { content: '{用法}是什么？' }],
])('the question %s', (name, content) => {
  expect(parseQuestionContent(name)).toEqual(content)
})
