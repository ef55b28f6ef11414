import { asFailure } from '@/api/failure'
import { insertActivitySettlement, insertCustomerSettlement } from '@/services/plus/income'
import { useDispatch } from '@/store'
import { type Earned, readEarned } from '../earnings'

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
      const remaining = await readEarned(dispatch)
      const isDone = (before?: string, after?: string) => Number(after) < Number(before)
      const done = [
        isDone(order, remaining.order) && '订单收益',
        isDone(activity, remaining.activity) && '活动奖励',
      ].filter(Boolean)
      const requested = [order, activity].filter(isDue)
      if (done.length === requested.length) return
      const { msg = '提现申请提交失败' } = asFailure(failure)
      throw done.length ? { msg: `${done[0]}已申请提现，其余未成功：${msg}` } : failure
    }
  }
}
