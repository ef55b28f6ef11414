/*
 * Follows a question through its life: `readQuestion` builds it from the server's fields,
 * `applyAnswer` takes the presses, `judgeAnswer` closes it, and `readResult` shows it with the
 * right answer. The helpers below build the input and shorten options to texts such as "A:RIGHT".
 */
import type { PaperQuestion } from '@/services/exam/types'
import {
  applyAnswer,
  isFillBlankAnswerCorrect,
  judgeAnswer,
  parseQuestionContent,
  readQuestion,
  readResult,
} from './questions'

/**
 * The keys keep the given order, so "CAB" lists C first.
 */
const options = (keys: string) =>
  JSON.stringify([...keys].map((key) => ({ key, value: `${key}项` })))
const question = (type: number, more: Partial<PaperQuestion> = {}) =>
  ({ id: 'q', questionName: '题', questionType: `${type}`, ...more }) as PaperQuestion
const read = (one: PaperQuestion) => readQuestion(one, { index: 0, total: 3, isInPaper: true })
const statuses = ({ options }: { options?: { key: string; status: string }[] }) =>
  options?.map(({ key, status }) => `${key}:${status}`)

// For several choices, a second press removes an option: C, A, B, C gives "C", "AC", "ABC" and
// then "AB".
test.each([
  ['the option that was pressed last', 11, ['C', 'A'], 'A'],
  ['every chosen option, in the order of their keys', 12, ['C', 'A', 'B', 'C'], 'AB'],
  ['empty if the user has removed all choices', 12, ['A', 'A'], ''],
  ['the word 对 or 错', 31, ['错'], '错'],
  ['the typed text, unchanged', 21, ['先评估', '先评估，再处理'], '先评估，再处理'],
])('an answer is %s', (_, type, presses, answer) => {
  const item = presses.reduce(applyAnswer, read(question(type, { questionInfo: options('CAB') })))
  expect(item).toMatchObject({ answer, status: answer && 'ANSWERED' })
  const chosen = item.options?.filter(({ status }) => status).map(({ key }) => key)
  // A typed answer has no options to compare. For the others, the marked options and the answer
  // must agree.
  if (item.options) expect(chosen?.sort().join('')).toBe(answer)
})

test.each([
  ['from `questionInfo`', { questionInfo: options('AB') }, ['A:', 'B:']],
  ['from `questionId`, where some papers have them', { questionId: options('AB') }, ['A:', 'B:']],
  ['as missing if `questionId` is only an id', { questionId: '12' }, undefined],
  ['as missing if their JSON is broken', { questionInfo: '[{"key":' }, undefined],
])('options are read %s', (_, fields, expected) => {
  expect(statuses(read(question(11, fields)))).toEqual(expected)
})

// Only "," separates blanks, so "洗手，戴手套" is the text of a single blank.
test.each([
  [undefined, 0],
  ['洗手', 1],
  ['洗手，戴手套', 1],
  ['洗手,戴手套,核对', 3],
])('the right answer %s has %i blanks', (questionKey, count) => {
  expect(read(question(22, { questionKey })).underCount).toBe(count)
})

// Both commas count as equal and ordinary spaces are dropped, but a full-width space and the case
// of letters still make a difference. A missing right answer equals an empty one.
test.each([
  ['洗手，戴 手套', '洗手,戴手套', true],
  ['abc', 'Abc', false],
  ['洗手　', '洗手', false],
  ['', undefined, true],
])('the blanks "%s" match the right answer "%s": %s', (answer, right, isRight) => {
  expect(isFillBlankAnswerCorrect(answer, right)).toBe(isRight)
})

test('a judged question marks all chosen options as right, or all as wrong, and takes no other answer', () => {
  const item = read(question(12, { questionInfo: options('ABC'), questionKey: 'AC' }))
  const judged = judgeAnswer(['A', 'B'].reduce(applyAnswer, item))
  expect(judged).toMatchObject({ status: 'ERROR', disabled: true })
  expect(statuses(judged)).toEqual(['A:ERROR', 'B:ERROR', 'C:'])
  // `item` is still unanswered here, because each step returns a new question. C and A are sorted
  // to "AC", which equals the right answer.
  expect(judgeAnswer(['C', 'A'].reduce(applyAnswer, item)).status).toBe('RIGHT')
})

// With the right answer "AC" and the answer "AB", A and C are right, B was chosen wrongly, and D
// is neither.
test.each([
  ['AB', ['A:RIGHT', 'B:ERROR', 'C:RIGHT', 'D:EMPTY']],
  [undefined, ['A:RIGHT', 'B:EMPTY', 'C:RIGHT', 'D:EMPTY']],
])('a result for the answer %s marks all right options, chosen or not', (answer, expected) => {
  const one = question(12, { questionInfo: options('ABCD'), questionKey: 'AC', answer })
  expect(statuses(readResult(one, { index: 0, total: 1 }))).toEqual(expected)
})

// The second name starts with a brace but isn't JSON, so the whole name becomes the content.
test.each([
  ['{"content":"听诊","videoUrl":"/a.mp4"}', { content: '听诊', videoUrl: '/a.mp4' }],
  ['{用法}是什么？', { content: '{用法}是什么？' }],
])('the content of a question is read from JSON or from plain text: %s', (name, content) => {
  expect(parseQuestionContent(name)).toEqual(content)
})
