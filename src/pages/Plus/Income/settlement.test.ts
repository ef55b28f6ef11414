/*
 * Table tests for the pure functions of settlement: the status shown for a pair of review and
 * payment, the amount settled, and the parts it is broken into. Amounts appear both as numbers and
 * as strings, because the functions accept either.
 */
import { breakdownOf, resolveOrderSettlementStatus, settledAmount } from './settlement'

test.each([
  ['REJECTED', 'PAID', '已驳回', 'rejected'],
  ['UNCONFIRMED', 'PAID', '待审核', 'processing'],
  ['CONFIRMED', 'WAIT', '待审核', 'processing'],
  ['CONFIRMED', '', '待审核', 'processing'],
  ['CONFIRMED', 'PENDING', '待发放', 'processing'],
  ['CONFIRMED', 'PAID', '已发放', 'paid'],
  ['CONFIRMED', 'REJECTED', '已驳回', 'rejected'],
  [undefined, 'PAID', '--', 'unknown'],
])('review %s and payment %s are shown as %s', (monitorStatus, financeStatus, text, state) => {
  const status = resolveOrderSettlementStatus({ monitorStatus, financeStatus, refuseReason: '?' })
  expect(status).toMatchObject({ text, state })
  // Each row passes the reason '?', so this also checks that the reason is exposed only for a
  // rejected withdrawal.
  expect(status.rejectReason).toBe(state === 'rejected' ? '?' : undefined)
})

test('a withdrawal has the amount that was paid, or the estimated one if nothing was paid yet', () => {
  // The three records cover a paid amount that wins over the estimate, a fallback to the estimate,
  // and neither, which gives 0.
  const paid = [{ finalPaidAmount: '95', estimatedIncome: 100 }, { estimatedIncome: '80' }, {}]
  expect(paid.map(settledAmount)).toEqual([95, 80, 0])
})

test.each([
  [{ serviceIncome: 100 }, []],
  [{ serviceIncome: 100, otherReward: 0 }, []],
  [{ otherReward: { amount: 5, reason: ' ' } }, [['奖励：-', '+5.00元']]],
  [
    { serviceIncome: 100, otherDeduction: '2.5', deductionRefuseReason: '迟到' },
    [
      ['订单收入', '100.00元'],
      ['扣款：迟到', '-2.50元'],
    ],
  ],
])('the amount of %j has the parts %j', (record, lines) => {
  const read = breakdownOf({ id: '1', ...record })
  expect(read.map(({ label, amount }) => [label, amount])).toEqual(lines)
})
