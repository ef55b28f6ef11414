import { asFailure } from '@/api/failure'
import { insertActivitySettlement, insertCustomerSettlement } from '@/services/plus/income'
import { useDispatch } from '@/store'
import { type Earned, readEarned } from '../earnings'

const isDue = (amount?: string) => Number(amount) > 0

/**
 * Withdraws both kinds of income. After a failure both are read again: what is gone from there has been
 * withdrawn, although perhaps nobody heard of it, and must not be asked for again.
 */
export function useSettle() {
  const dispatch = useDispatch()

  return async function settle({ order, activity }: Earned) {
    try {
      if (isDue(order)) await dispatch(insertCustomerSettlement())
      if (isDue(activity)) await dispatch(insertActivitySettlement())
    } catch (failure) {
      const left = await readEarned(dispatch)
      const isDone = (before?: string, after?: string) => Number(after) < Number(before)
      const done = [
        isDone(order, left.order) && '订单收益',
        isDone(activity, left.activity) && '活动奖励',
      ].filter(Boolean)
      const asked = [order, activity].filter(isDue)
      if (done.length === asked.length) return
      const { msg = '提现申请提交失败' } = asFailure(failure)
      throw done.length ? { msg: `${done[0]}已申请提现，其余未成功：${msg}` } : failure
    }
  }
}
