import { Platform } from 'react-native'
import { useSubmit } from '@/hooks/useSubmit'
import { type Purchase, useWxPay } from '@/hooks/useWxPay'
import type { PayOption } from '@/services/activity'
import { useWayToApp } from './useWayToApp'

/**
 * Pays for what the campaign sells, in the apps. The payment page of the web build knows other prices,
 * and other goods under the same ids: there she is led to the app.
 */
export function useCampaignPay(
  purchaseOf: (option: PayOption, spendsCoupon: boolean) => Purchase,
  onEnd: () => Promise<void>,
) {
  const leadToApp = useWayToApp()
  const { wxPay } = useWxPay(onEnd)

  return useSubmit(async (option: PayOption, spendsCoupon: boolean) => {
    if (Platform.OS === 'web') return leadToApp('活动价仅限在Pelura App中购买')
    await wxPay(purchaseOf(option, spendsCoupon))
  }, '支付有误，请稍后再试')
}
