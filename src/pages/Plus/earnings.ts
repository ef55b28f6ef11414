import { useRecord } from '@/hooks/useRecord'
import { getActivityEarnings, getEarnings } from '@/services/plus/income'
import type { Dispatch } from '@/services/request'
import { useDispatch } from '@/store'
import { safeAdd, toTwoDecimals } from '@/utils/numberUtil'

/** The amounts that the nurse can withdraw, with two decimals. An amount that hasn't loaded is missing. */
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

export const isComplete = ({ order, activity }: Earned) =>
  order !== undefined && activity !== undefined

/** The sum of the amounts that have loaded, if there are any. */
export const totalOf = ({ order, activity }: Earned) =>
  order || activity ? toTwoDecimals(safeAdd(order, activity)) : undefined

export function useEarned() {
  const dispatch = useDispatch()
  const { record: earned = {}, isLoading, reload } = useRecord('earned', () => readEarned(dispatch))
  return { earned, isLoading, reload }
}
