import { requireOptionalNativeModule } from 'expo'
import { config } from '@/config'

// Alipay's SDK needs a native module that a build links under the name "Alipay"; without one nobody
// can pay this way.

type AlipayModule = {
  /** The scheme through which Alipay comes back to this app. */
  setScheme(scheme: string): void
  pay(order: string): Promise<{ resultStatus?: number | string }>
}
const alipay = requireOptionalNativeModule<AlipayModule>('Alipay')

export const hasAlipay = () => !!alipay

/** Answers with what Alipay says: 9000 paid, 6001 cancelled. */
export async function payByAlipay(order: string): Promise<number> {
  if (!alipay) throw { msg: '当前版本不支持支付宝' }
  alipay.setScheme(config.aliPayId)
  const { resultStatus } = await alipay.pay(order)
  return Number(resultStatus)
}
