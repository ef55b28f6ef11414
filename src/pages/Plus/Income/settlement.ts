/*
 * Turns raw settlement and reward records into the texts, tag types and amounts to display. For a
 * withdrawal the review decides first, and the payment counts only once the review is confirmed; a
 * reward has a single process value that is looked up in a table. Amounts pass through amountOf
 * before they are compared or formatted, so the rest of the code can treat 0 as "nothing there".
 * The functions are pure and keep no state between calls.
 */
import type { TagType } from '@/components/Tag'
import type { ActivityRewardRecord, SettlementRecord } from '@/services/plus/types'

type State = 'processing' | 'paid' | 'rejected' | 'unknown'

type SettlementStatus = {
  text: string
  type: TagType
  state: State
  /** The review has ended, and the payment is being arranged. */
  isReleased?: boolean
  rejectReason?: string
}

const inReview: SettlementStatus = { text: '待审核', type: 'primary', state: 'processing' }

/** A withdrawal is reviewed first (`monitorStatus`) and paid afterwards (`financeStatus`). */
export function resolveOrderSettlementStatus({
  monitorStatus,
  financeStatus,
  refuseReason: rejectReason,
}: Partial<SettlementRecord>): SettlementStatus {
  const rejected = { text: '已驳回', type: 'danger', state: 'rejected', rejectReason } as const
  // Tested before the payment, so a rejected review paired with PAID still reads 已驳回.
  if (monitorStatus === 'REJECTED') return rejected
  if (monitorStatus === 'UNCONFIRMED') return inReview
  if (monitorStatus !== 'CONFIRMED') return { text: '--', type: 'info', state: 'unknown' }
  if (financeStatus === 'REJECTED') return rejected
  if (financeStatus === 'PAID') return { text: '已发放', type: 'success', state: 'paid' }
  // WAIT, an empty string or another unlisted payment status still reads 待审核; only PENDING gets
  // past this line.
  if (financeStatus !== 'PENDING') return inReview
  return { text: '待发放', type: 'warn', state: 'processing', isReleased: true }
}

export function rewardStatus({ withdrawalProcess, verifyReason }: ActivityRewardRecord) {
  const states: { [process in string]?: { text: string; type: TagType; rejectReason?: string } } = {
    PENDING: { text: '待发放', type: 'warn' },
    PAID: { text: '已发放', type: 'success' },
    REJECTED: { text: '已驳回', type: 'danger', rejectReason: verifyReason },
    UNCONFIRMED: { text: '待审核', type: 'primary' },
    CONFIRMED: { text: '待审核', type: 'primary' },
    WAIT: { text: '待审核', type: 'primary' },
  }
  // A missing process means 未提现, whereas a value that the table doesn't list gets 处理中.
  if (!withdrawalProcess) return { text: '未提现', type: 'info' } as const
  return states[withdrawalProcess] ?? ({ text: '处理中', type: 'primary' } as const)
}

/**
 * Missing, unreadable and negative values become 0: '95' gives 95, while undefined, 'abc' and -3
 * give 0.
 */
const amountOf = (value: unknown) => Math.max(Number(value) || 0, 0)

/** The amount that was paid, or the estimated one if nothing was paid yet. */
export const settledAmount = ({ finalPaidAmount, estimatedIncome }: Partial<SettlementRecord>) =>
  amountOf(finalPaidAmount) || amountOf(estimatedIncome)

type Adjustment = SettlementRecord['otherReward']

/**
 * The reason comes either inside an object with the amount, or in a separate field next to a bare
 * amount. A blank reason becomes '-', so { amount: 5, reason: ' ' } ends up labelled 奖励：-.
 */
function adjustment(given: Adjustment, separateReason?: string) {
  const { amount, reason } =
    typeof given === 'object' ? given : { amount: given, reason: separateReason }
  return { amount: amountOf(amount), reason: reason?.trim() || '-' }
}

/** The parts of the amount. Empty if there was neither a reward nor a deduction. */
export function breakdownOf(record: SettlementRecord): { label: string; amount: string }[] {
  const reward = adjustment(record.otherReward, record.rewardReason)
  const deduction = adjustment(record.otherDeduction, record.deductionRefuseReason)
  const income = amountOf(record.serviceIncome)
  // Income alone isn't split. Income 100 with a deduction of '2.5' gives 100.00元 and -2.50元, as
  // the filter below drops the reward of 0.
  if (!reward.amount && !deduction.amount) return []
  return [
    { label: '订单收入', sign: '', amount: income },
    { label: `奖励：${reward.reason}`, sign: '+', amount: reward.amount },
    { label: `扣款：${deduction.reason}`, sign: '-', amount: deduction.amount },
  ]
    .filter(({ amount }) => amount)
    .map(({ label, sign, amount }) => ({ label, amount: `${sign}${amount.toFixed(2)}元` }))
}
