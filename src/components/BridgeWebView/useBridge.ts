import type { StyleProp, ViewStyle } from 'react-native'
import { config } from '@/config'
import { useNavigation } from '@/hooks/useNavigation'
import { routeNamed } from '@/routes/routeNamed'
import type { WxAppPayParams } from '@/services/payment'
import { getJsonParse } from '@/utils/json'
import { useDialog } from '../Modal/dialog'
import { wxPay } from '../wxPay'

export type BridgeWebViewProps = {
  source: { uri: string }
  style?: StyleProp<ViewStyle>
  onLoadStart?: () => void
  onLoadEnd?: () => void
}

type Message = { type?: string; params?: unknown; callback?: string }

/**
 * Lets a page in a web view call the app. `run` executes a script in the page. The returned function
 * handles the page's messages, and ignores those from other sites than the platform's.
 */
export function useBridge(run: (script: string) => void) {
  const navigation = useNavigation()
  const { showAlert } = useDialog()

  async function pay(params: WxAppPayParams) {
    if (!(await wxPay(params))) return
    showAlert({ type: 'ok', title: '成功', info: '购买成功', onOk: navigation.goBack })
  }

  return (text: string, address: string) => {
    if (!config.bridgeOrigins.some((origin) => `${address}/`.startsWith(`${origin}/`))) return
    const { type, params, callback }: Message = getJsonParse(text) ?? {}
    switch (type) {
      case 'testOnly':
        return run(`webviewCallback(${JSON.stringify({ callback, args: params })}); true;`)
      case 'navigate':
        return isTarget(params) && navigation.navigate(...routeNamed(...params))
      case 'goBack':
        return navigation.goBack()
      case 'wxPay':
        return isPayment(params) && void pay(params)
    }
  }
}

// A page may send anything, so the parameters are checked.

const isTarget = (params: unknown): params is [name: string, params?: object] =>
  Array.isArray(params) && typeof params[0] === 'string'

const PAYMENT = ['partnerid', 'prepayid', 'noncestr', 'timestamp', 'sign'] as const

const isPayment = (params: unknown): params is WxAppPayParams =>
  PAYMENT.every((field) => (params as Partial<WxAppPayParams> | undefined)?.[field])
