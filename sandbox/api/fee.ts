/*
 * Answers the income summary with fixed figures. The change rates are ready-made strings and
 * aren't calculated from the amounts beside them.
 */
import type { getPayCountData } from '@/services/fee'
import { type Reply, userRoutes } from '../routes'

export const fee = userRoutes({
  'POST /getPayCountData': (): Reply<typeof getPayCountData> => ({
    nowDayTotalAmount: 3860.5,
    nowDayTotalCount: 42,
    nowMonthTotalAmount: 96240,
    nowYearTotalAmount: 1284630.8,
    amountDayChangeRate: '12.4%',
    amountMonthChangeRate: '-3.1%',
    amountYearChangeRate: '8.6%',
    countDayChangeRate: '5%',
  }),
})
