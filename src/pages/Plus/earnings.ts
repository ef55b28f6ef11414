import { useRecord } from '@/hooks/useRecord'
import { getActivityEarnings, getEarnings } from '@/services/plus/income'
import type { Earnings } from '@/services/plus/types'
import { useDispatch } from '@/store'
import { safeAdd, toTwoDecimals } from '@/utils/numberUtil'

/** The amounts that the nurse can withdraw, with two decimals. An amount that hasn't loaded is missing. */
export type Earned = { order?: string; activity?: string }

export const amountOf = (reply?: Earnings) => toTwoDecimals(reply?.totalEarnings)

export const isComplete = ({ order, activity }: Earned) =>
  order !== undefined && activity !== undefined

/** The sum of the amounts that have loaded, if there are any. */
export const totalOf = ({ order, activity }: Earned) =>
  order || activity ? toTwoDecimals(safeAdd(order, activity)) : undefined

export function useEarned() {
  const dispatch = useDispatch()
  const order = useRecord('order', async () => amountOf(await dispatch(getEarnings())))
  const activity = useRecord('activity', async () =>
    amountOf(await dispatch(getActivityEarnings())),
  )
  return {
    // After a failure, an earlier amount may have been withdrawn already.
    earned: {
      order: order.failure ? undefined : order.record,
      activity: activity.failure ? undefined : activity.record,
    },
    isLoading: order.isLoading || activity.isLoading,
    reload() {
      order.reload()
      activity.reload()
    },
  }
}
