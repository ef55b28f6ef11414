/*
 * Checks the exam requests and the state that the reducer `exam` keeps of them. `carryOut` runs an
 * action against a prepared reply or failure and returns what was sent, the outcome and the state
 * afterwards. The cases centre on what must not go out, on replies that are empty or broken, and
 * on refusals that arrive as a success.
 */
import {
  checkExamAuth,
  exam,
  getAdminCode,
  getAllExamResult,
  getExamResultDetail,
  insertQuestionTagPrice,
  submitPaper,
  submitQuestionAnswer,
  updateQuestionBuyInfo,
} from './exam'
import { carryOut } from './testing'

/**
 * `payType` is there to be dropped: the case of the question bank expects only the other three
 * fields to go out.
 */
const order = { courseFid: 'b', payWay: 'tenPay', environment: 'APP_PAY', payType: 2 } as const
/**
 * One case adds a `status` to this and expects exactly these four fields to be sent.
 */
const answer = { paperId: 'p', questionId: 'q', userAnswer: 'AC', remainingTime: 90 }

test.each([
  [
    'a paper',
    submitPaper('p', [{ questionId: 'q', answer: 'A' }], { courseId: 'c', testBattleRoomId: '' }),
    { paperId: 'p', courseId: 'c', answers: '[{"questionId":"q","answer":"A"}]' },
  ],
  [
    'an answer without what the screen keeps beside it',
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
  // `toEqual` ignores undefined fields, so the missing `meetId` and the emptied `testBattleRoomId`
  // of the paper need no mention in the table.
  expect(sent).toEqual([['POST', expect.any(String), { data }]])
})

test('a bank that was ordered before is paid with that order', async () => {
  const failure = { code: 98, data: { courseOrderInfo: { docNo: 'old' } } }
  const outcome = await carryOut(insertQuestionTagPrice(order), { failure })
  expect(outcome).toMatchObject({ result: { docNo: 'old' } })
})

test.each([
  ['a success lets in', { reply: undefined }, { result: true }],
  ['a failure does not', { failure: { code: 1, msg: '未签到' } }, { error: { msg: '未签到' } }],
  ['a success that says no does not', { reply: false }, { error: {} }],
])('checking in: %s', async (_, reply, outcome) => {
  // An undefined reply counts as a yes; only the failure from the server carries a message.
  expect(await carryOut(checkExamAuth('p'), reply)).toMatchObject(outcome)
})

test.each([
  ['its id', { id: '1', mongoId: '2' }, '1'],
  ['the id of a practice', { id: '', mongoId: '2' }, '2'],
  ['none when there is no result', undefined, undefined],
])('a result goes by %s', async (_, reply, id) => {
  const { after } = await carryOut(getExamResultDetail('1'), { reply }, exam)
  // The second case has an empty `id`, so `mongoId` has to take its place.
  expect(after?.examResult.id).toBe(id)
})

test('the purchase of one bank says nothing of the others', async () => {
  // Both banks start as bought, so that a reducer that replaced the whole list, and not just the
  // entry for b, would fail here.
  const state = { examInfo: {}, examResult: {}, questionBuyList: { a: true, b: true } }
  const reply = { courseFid: 'b', hasPay: 'N' }
  const { after } = await carryOut(updateQuestionBuyInfo('b'), { reply }, exam, state)
  expect(after?.questionBuyList).toEqual({ a: true, b: false })
})

test.each([
  [{ standard: '{"N1":{"theory":4}}' }, { standard: { N1: { theory: 4 } }, monthExamMap: {} }],
  [{ standard: '{"N1":' }, { standard: {}, monthExamMap: {} }],
  [undefined, undefined],
])('the results of a year, sent as %j', async (level, result) => {
  const reply = { list: [{ finalResult: { 'EXAM-LEVEL': level } }] }
  expect(await carryOut(getAllExamResult({ id: 'y' }), { reply })).toHaveProperty('result', result)
})
