import { Platform } from 'react-native'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { type Purchase, useWxPay } from '@/hooks/useWxPay'
import type { PayOption } from '@/services/activity'

/**
 * Pays for what the campaign sells, in the apps. The payment page of the web build knows other prices,
 * and other goods under the same ids: there she is led to the app.
 */
export function useCampaignPay(
  purchaseOf: (option: PayOption, spendsCoupon: boolean) => Purchase,
  onEnd: () => Promise<void>,
) {
  const { navigate } = useNavigation()
  const { showConfirm } = useDialog()
  const { wxPay } = useWxPay(onEnd)

  return useSubmit(async (option: PayOption, spendsCoupon: boolean) => {
    if (Platform.OS === 'web') {
      return showConfirm({
        title: '提示',
        info: '活动价仅限在Pelura App中购买',
        okText: '下载App',
        onOk: () => navigate('Download', { screen: 'AppDownload' }),
      })
    }
    await wxPay(purchaseOf(option, spendsCoupon))
  }, '支付有误，请稍后再试')
}
