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
  /** Orders what isn't ordered yet, and asks for what WeChat needs. */
  getPayInfo: () => Promise<WxPayParams>
  /** Without it she is told, and the page goes back. */
  onSuccess?: () => void
}

/** What the payment page of the web build needs to order and pay the same. */
type InBrowser = Omit<WXAuthScreens['Pay'], 'time' | keyof RouteBack> & { routeBack?: RouteBack }

export type Purchase = InApp & InBrowser

/**
 * Takes a payment by WeChat. The apps order and pay here, and the promise resolves when the attempt has
 * ended, so that `useSubmit` keeps a second press from making a second order. The web build leaves for
 * WeChat, and its payment page does the rest.
 *
 *     const { record: course, reload } = useRecord(…)
 *     const { wxPay } = useWxPay(reload)
 *     const { submit: buy, isBusy } = useSubmit(
 *       () => wxPay({ getPayInfo, type: 'COURSE', id }),
 *       '支付失败',
 *     )
 *
 * Whatever comes of an attempt, it may be hers now: `reload` finds out, and the promise waits for it.
 * No payment opens once she has left the page: the order may have taken that long.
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
      // No money has moved: she goes on where she is.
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
