import { Platform } from 'react-native'
import { isUnanswered } from '@/api/failure'
import { useDialog } from '@/components/Modal/dialog'
import { payOnce } from '@/components/Order/payments'
import { showFailure, toast } from '@/components/Toast/toasts'
import { wxPay as payInWeChat } from '@/components/wxPay'
import { isWeChatInstalled } from '@/platform/weChat'
import type { RouteBack, WXAuthScreens } from '@/routes/routes'
import { leaveToPay } from '@/routes/weChatVisit'
import type { WxAppPayParams, WxPayParams } from '@/services/payment'
import { useNavigation } from './useNavigation'

type InApp = {
  /** Creates the order if there is none yet, and returns what WeChat needs for the payment. */
  getPayInfo: () => Promise<WxPayParams>
  /** By default, a dialog tells the user that she has paid, and then the page closes. */
  onSuccess?: () => void
}

/** The parameters of the web build's payment page, which creates the order itself. */
type InBrowser = Omit<WXAuthScreens['Pay'], 'time' | keyof RouteBack> & { routeBack?: RouteBack }

export type Purchase = InApp & InBrowser

/**
 * Takes a payment by WeChat. In the apps, the promise resolves when the attempt has ended, so that
 * `useSubmit` prevents a second order. The web build leaves for WeChat, which returns to the payment page.
 * That page creates the order and takes the payment.
 *
 *     const { record: course, reload } = useRecord(…)
 *     const { wxPay } = useWxPay(reload)
 *     const { submit: buy, isBusy } = useSubmit(
 *       () => wxPay({ getPayInfo, type: 'COURSE', id }),
 *       '支付失败',
 *     )
 *
 * The user may have paid even if WeChat reports a failure, so `reload` is called then, too. No payment opens
 * if she leaves the page before the order is created.
 */
export function useWxPay(reload: (isPaid: boolean) => unknown) {
  const { goBack, isFocused } = useNavigation()
  const { showAlert } = useDialog()

  async function payInApp({ getPayInfo, onSuccess }: InApp, goods: InBrowser) {
    if (!(await isWeChatInstalled())) toast.show('您的设备上未检测到微信客户端')
    let isPaid: boolean | undefined
    try {
      const params = await getPayInfo()
      if (!isFocused()) return
      isPaid = await payOnce(goods, () => payInWeChat(params as WxAppPayParams))
    } catch (reason) {
      showFailure(reason, `支付有误，${(reason as Error)?.message ?? '请稍后再试'}`)
      // No payment was opened, and the server has refused nothing: the user can try again on this page.
      if (isUnanswered(reason)) return
    }
    if (isPaid && onSuccess) onSuccess()
    else if (isPaid) showAlert({ type: 'ok', title: '成功', info: '购买成功', onOk: goBack })
    await reload(!!isPaid)
  }

  async function payInBrowser({ routeBack, ...purchase }: InBrowser) {
    if (!isFocused()) return
    if (await isWeChatInstalled()) await leaveToPay({ ...purchase, ...routeBack })
    else toast.show('当前支付环境非微信环境，请在微信中登录并支付')
  }

  async function wxPay({ getPayInfo, onSuccess, ...purchase }: Purchase) {
    if (Platform.OS === 'web') await payInBrowser(purchase)
    else await payInApp({ getPayInfo, onSuccess }, purchase)
  }
  return { wxPay }
}
