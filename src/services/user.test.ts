/*
 * Checks the fields sent for invoice titles, how a promoter is recognised from the reply, and the
 * defaults for red packet terms.
 */
import { carryOut } from './testing'
import { addTitle, editTitle, isPromoter, redPacketTerms } from './user'

/**
 * `remark` is in neither list of fields, so it must be dropped; `id` and `userId` are sent only
 * for a change.
 */
const title = { id: '1', userId: '7', invoiceTitle: '市医院', taxNo: '91', remark: 'x' }

test.each([
  ['a new invoice title', addTitle(title), { invoiceTitle: '市医院', taxNo: '91' }],
  [
    'a changed invoice title',
    editTitle(title),
    { id: '1', userId: '7', invoiceTitle: '市医院', taxNo: '91' },
  ],
])('%s is sent only with the fields that it needs', async (_, action, data) => {
  const { sent } = await carryOut(action, {})
  expect(sent[0]?.[2]).toEqual({ data })
})

// Only a non-empty string counts as a link, so an object in the reply gives false.
test.each([
  ['https://example.com/s/1', true],
  ['', false],
  [undefined, false],
  [{ data: {} }, false],
])('a user with the link %j is a promoter: %s', async (reply, answer) => {
  expect(await carryOut(isPromoter(), { reply })).toMatchObject({ result: answer })
})

// The last text is cut off and can't be parsed, so all three defaults remain: 0, 1 and 7.
test.each([
  [
    { fixedMoney: 5, validDayNum: 3 },
    { fixedMoney: 5, dailyTimes: 1, validDayNum: 3 },
  ],
  ['{"fixedMoney":5}', { fixedMoney: 5, dailyTimes: 1, validDayNum: 7 }],
  ['{"fixedMoney":', { fixedMoney: 0, dailyTimes: 1, validDayNum: 7 }],
])('missing terms of the red packet %j get their defaults', (data, terms) => {
  expect(redPacketTerms({ data })).toEqual(terms)
})
