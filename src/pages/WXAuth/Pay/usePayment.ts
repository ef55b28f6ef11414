import { useEffect, useState } from 'react'
import { failureText } from '@/api/failure'
import { useDialog } from '@/components/Modal/dialog'
import { payOnce, SECOND_PAYMENT_DECLINED } from '@/components/Order/payments'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { payInBrowser } from '@/platform/weChatBrowser'
import { openRoutes, startOver } from '@/routes/rootNavigation'
import type { WXAuthScreens } from '@/routes/routes'
import { weChatCode } from '@/routes/weChatVisit'
import { getWxUserOpenid } from '@/services/auth/signIn'
import type { WxWebPayParams } from '@/services/payment'
import { useDispatch } from '@/store'
import { purchaseOf } from './purchases'

type Stage = { title: string; message: string; hasFailed?: boolean }

/** Takes the payment after WeChat's redirect to this page. Closing the page aborts it. */
export function usePayment(params: WXAuthScreens['Pay']): Stage | undefined {
  const dispatch = useDispatch()
  const { goBack, isFocused } = useNavigation()
  const { showAlert } = useDialog()
  const [stage, setStage] = useState<Stage | undefined>({
    title: '授权中',
    message: '微信授权认证中，请稍等...',
  })
  const fail = (title: string, reason: unknown) =>
    setStage({
      title,
      message: `失败原因：${failureText(reason, '网络请求出错') ?? '登录已过期，请先登录'}`,
      hasFailed: true,
    })

  async function authorise(code: string): Promise<string | undefined> {
    try {
      const { openid } = (await dispatch(getWxUserOpenid(code))) ?? {}
      if (openid) return openid
      const info = '获取openid失败'
      showAlert({ type: 'warn', title: '失败', info, onOk: () => startOver('Home') })
      throw { msg: info }
    } catch (reason) {
      fail('授权失败', reason)
    }
  }

  async function pay(openid: string, signal: AbortSignal) {
    const purchase = purchaseOf(params)
    try {
      const { docNo } = await purchase.order(params, dispatch)
      if (signal.aborted) return
      const payInfo = await dispatch(purchase.getPayInfo(docNo, openid))
      if (params.type === 'HOTEL') setStage({ ...PAYING, title: docNo })
      const takeMoney = () => payInBrowser(payInfo as WxWebPayParams, signal)
      const isPaid = await payOnce(params, takeMoney)
      if (!isPaid) throw { msg: '您取消了支付' }
    } catch (reason) {
      return reason === SECOND_PAYMENT_DECLINED ? goBack() : fail('支付失败', reason)
    }
    setStage(undefined)
    // An order can be paid without the `id` of its meeting.
    const next = params.id ? purchase.next(params) : undefined
    showAlert({
      type: 'ok',
      title: '支付成功',
      info: purchase.success,
      onOk: () => (next ? openRoutes(next) : goBack()),
    })
  }

  // The next user of the device must not pay this order.
  useLoginChanges({ onSignOut: () => startOver('Home') })

  const begin = useStableCallback(async (signal: AbortSignal) => {
    const code = weChatCode(params.time)
    if (!code || !(params.id || params.docNo) || !isFocused()) return
    const openid = await authorise(code)
    if (!openid || signal.aborted) return
    setStage(PAYING)
    await pay(openid, signal)
  })

  useEffect(() => {
    const visit = new AbortController()
    begin(visit.signal)
    return () => visit.abort()
  }, [begin])

  return stage
}

const PAYING = { title: '支付中', message: '订单支付中...' }
