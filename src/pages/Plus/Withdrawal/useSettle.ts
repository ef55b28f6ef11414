import { asFailure } from '@/api/failure'
import {
  getActivityEarnings,
  getEarnings,
  insertActivitySettlement,
  insertCustomerSettlement,
} from '@/services/plus/income'
import { useDispatch } from '@/store'
import { amountOf, type Earned } from '../earnings'

const isDue = (amount?: string) => Number(amount) > 0

/**
 * Withdraws both kinds of income. After a failure it loads both again: an amount that has decreased was
 * withdrawn, even if the response was lost.
 */
export function useSettle() {
  const dispatch = useDispatch()

  return async function settle({ order, activity }: Earned) {
    try {
      if (isDue(order)) await dispatch(insertCustomerSettlement())
      if (isDue(activity)) await dispatch(insertActivitySettlement())
    } catch (failure) {
      const [orderLeft, activityLeft] = await Promise.all(
        [getEarnings(), getActivityEarnings()].map((request) =>
          dispatch(request).then(amountOf, () => undefined),
        ),
      )
      const isDone = (before?: string, after?: string) => Number(after) < Number(before)
      const done = [
        isDone(order, orderLeft) && '订单收益',
        isDone(activity, activityLeft) && '活动奖励',
      ].filter(Boolean)
      const requested = [order, activity].filter(isDue)
      if (done.length === requested.length) return
      const { msg = '提现申请提交失败' } = asFailure(failure)
      throw done.length ? { msg: `${done[0]}已申请提现，其余未成功：${msg}` } : failure
    }
  }
}
