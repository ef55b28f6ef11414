import { isRefused } from '@/api/failure'
import { useRecord } from '@/hooks/useRecord'
import {
  getVipGroupInfo,
  getVipGroupPayList,
  type PayOption,
  type VipGroup,
} from '@/services/activity'
import { getVipTypeDetail, type VipType } from '@/services/vip'
import { useDispatch, useSelector } from '@/store'

export type Offers = {
  alone: PayOption
  /** Missing until its price has loaded. */
  group?: PayOption
}

const YEAR = { vipType: 'YEAR' }

/**
 * Defaults for what the server leaves out. The price for a single user has no default: without a discount,
 * she can't buy the membership here.
 */
const BUILT_IN = { money: 1200, group: { id: '700', money: 840 } }

function offersOf(
  { money, hasDiscount, discountMoney }: Partial<VipType>,
  config?: { id?: string; money?: number },
): Offers {
  const oldAmount = money || BUILT_IN.money
  return {
    alone: {
      // Only marks this offer. Unlike a group's `name`, it isn't sent to the server.
      name: '@900',
      title: '单人购买9折',
      oldAmount,
      amount: hasDiscount === 'N' ? undefined : Number(discountMoney) || undefined,
    },
    group: config && {
      name: config.id || BUILT_IN.group.id,
      title: '三人拼团7折',
      oldAmount,
      amount: config.money || BUILT_IN.group.money,
    },
  }
}

/** Loads the prices of the membership, and the group that the user belongs to. */
export function useVipOffers() {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)

  const price = useRecord('price', async () => (await dispatch(getVipTypeDetail(YEAR))) ?? {})
  const groupPrice = useRecord(
    'group-price',
    async () => (await dispatch(getVipGroupPayList()))[0] ?? {},
  )
  const group = useRecord<VipGroup | undefined>('group', async (shown) => {
    if (!isSignedIn) return undefined
    try {
      return (await dispatch(getVipGroupInfo({ ...YEAR, id: '' }))) ?? {}
    } catch (reason) {
      // If the server refuses to return a group, the user can still start a new one.
      if (isRefused(reason)) return shown ?? {}
      throw reason
    }
  })

  const offers = price.record && offersOf(price.record, groupPrice.record)
  const parts = [price, groupPrice, group]
  const reload = async () => void (await Promise.all(parts.map((part) => part.reload())))
  return { offers, price, groupPrice, group, reload }
}
