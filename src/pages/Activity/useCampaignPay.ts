import { Platform } from 'react-native'
import { useSubmit } from '@/hooks/useSubmit'
import { type Purchase, useWxPay } from '@/hooks/useWxPay'
import type { PayOption } from '@/services/activity'
import { useLeadToApp } from './useLeadToApp'

/**
 * Pays for an offer of the campaign. This only works in the apps: the payment page of the web build has other
 * prices, and other goods under the same ids. So the web build leads the user to the app.
 */
export function useCampaignPay(
  purchaseOf: (option: PayOption, spendsCoupon: boolean) => Purchase,
  reload: () => Promise<void>,
) {
  const leadToApp = useLeadToApp()
  const { wxPay } = useWxPay(reload)

  return useSubmit(async (option: PayOption, spendsCoupon: boolean) => {
    if (Platform.OS === 'web') return leadToApp('活动价仅限在Pelura App中购买')
    await wxPay(purchaseOf(option, spendsCoupon))
  }, '支付有误，请稍后再试')
}
