/*
 * Runs request actions through `carryOut` with a prepared reply or failure, then checks either
 * what was sent or what came out. The first table covers the outgoing data. The later tests cover
 * how replies become results: an earlier order recovered from a failure, admission refused, JSON
 * text parsed, strings turned into numbers.
 */
import { carryOut } from '../testing'
import { getMockQuestion, insertQuestionTagPrice } from './banks'
import { getAdminCode } from './examiner'
import { checkExamAuth, getTestMsg, submitPaper, submitQuestionAnswer } from './papers'
import { getAllExamResult } from './results'

/**
 * `payType` is here to be dropped: `insertQuestionTagPrice` picks three fields, so the expected
 * data lacks it.
 */
const order = { courseFid: 'b', payWay: 'tenPay', environment: 'APP_PAY', payType: 2 } as const
const answer = { paperId: 'p', questionId: 'q', userAnswer: 'AC', remainingTime: 90 }

test.each([
  [
    'the answers of a paper as JSON text',
    submitPaper('p', [{ questionId: 'q', answer: 'A' }], { courseId: 'c', testBattleRoomId: '' }),
    { paperId: 'p', courseId: 'c', answers: '[{"questionId":"q","answer":"A"}]' },
  ],
  [
    'an answer without the fields that only the screen needs',
    submitQuestionAnswer(Object.assign({ status: 'ANSWERED' }, answer)),
    answer,
  ],
  ['a code that soon expires', getAdminCode('p'), { paperId: 'p', expireTime: 300, isStatic: 'N' }],
  [
    'an order of a question bank',
    insertQuestionTagPrice(order),
    { courseFid: 'b', payWay: 'tenPay', environment: 'APP_PAY' },
  ],
])('sends %s', async (_, action, data) => {
  const { sent } = await carryOut(action, {})
  // `toEqual` ignores keys that are undefined, so the missing `meetId` and the emptied
  // `testBattleRoomId` of `submitPaper` count as absent.
  expect(sent).toEqual([['POST', expect.any(String), { data }]])
})

test('a question bank that was ordered before is paid with the earlier order', async () => {
  const failure = { code: 98, data: { courseOrderInfo: { docNo: 'old' } } }
  // `existingOrder` finds the order under the key `courseOrderInfo` in the failure's data, so the
  // rejected insert still resolves.
  const outcome = await carryOut(insertQuestionTagPrice(order), { failure })
  expect(outcome).toMatchObject({ result: { docNo: 'old' } })
})

test.each([
  ['a success admits the candidate', { reply: undefined }, { result: true }],
  ['a failure does not', { failure: { code: 1, msg: '未签到' } }, { error: { msg: '未签到' } }],
  ['a success with the value false does not', { reply: false }, { error: {} }],
])('admission to an exam: %s', async (_, reply, outcome) => {
  expect(await carryOut(checkExamAuth('p'), reply)).toMatchObject(outcome)
})

// Broken JSON costs only `standard`, which falls back to `{}`; without `json`, `monthExamMap` is
// `{}` too. A missing level gives no result at all.
test.each([
  [{ standard: '{"N1":{"theory":4}}' }, { standard: { N1: { theory: 4 } }, monthExamMap: {} }],
  [{ standard: '{"N1":' }, { standard: {}, monthExamMap: {} }],
  [undefined, undefined],
])('the results of a year, sent as %j', async (level, result) => {
  const reply = { list: [{ finalResult: { 'EXAM-LEVEL': level } }] }
  expect(await carryOut(getAllExamResult({ id: 'y' }), { reply })).toHaveProperty('result', result)
})

const practice = { practiceType: 'SEQ', questionType: '11', questionTag: '急救' }

test.each([
  ['the time left', getTestMsg('p'), { remainingTime: '1800000' }, { remainingTime: 1_800_000 }],
  ['the last question', getMockQuestion(practice), { totalCount: '2' }, { totalCount: 2 }],
])('a number that arrives as a string: %s', async (_, request, reply, result) => {
  expect(await carryOut(request, { reply })).toMatchObject({ result })
})
