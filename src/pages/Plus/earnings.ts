import { useRecord } from '@/hooks/useRecord'
import { getActivityEarnings, getEarnings } from '@/services/plus/income'
import type { Dispatch } from '@/services/request'
import { useDispatch } from '@/store'
import { safeAdd, toTwoDecimals } from '@/utils/numberUtil'

/** What she can withdraw, with two decimals. A part that didn't load is unknown, and not nothing. */
export type Earned = { order?: string; activity?: string }

export async function readEarned(dispatch: Dispatch): Promise<Earned> {
  const parts = [dispatch(getEarnings()), dispatch(getActivityEarnings())]
  const [order, activity] = await Promise.all(
    parts.map((part) =>
      part.then(
        (reply) => toTwoDecimals(reply?.totalEarnings),
        () => undefined,
      ),
    ),
  )
  return { order, activity }
}

export const isWhole = ({ order, activity }: Earned) =>
  order !== undefined && activity !== undefined

/** The sum of what is known, if anything is. */
export const totalOf = ({ order, activity }: Earned) =>
  order || activity ? toTwoDecimals(safeAdd(order, activity)) : undefined

export function useEarned() {
  const dispatch = useDispatch()
  const { record: earned = {}, isLoading, reload } = useRecord('earned', () => readEarned(dispatch))
  return { earned, isLoading, reload }
}
