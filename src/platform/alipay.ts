import { requireOptionalNativeModule } from 'expo'
import { config } from '@/config'

// Alipay's SDK needs a native module, which a build links under the name "Alipay". Without it, nobody
// can pay by Alipay.

type AlipayModule = {
  /** The URL scheme by which Alipay returns to this app. */
  setScheme(scheme: string): void
  pay(order: string): Promise<{ resultStatus?: number | string }>
}
const alipay = requireOptionalNativeModule<AlipayModule>('Alipay')

export const hasAlipay = () => !!alipay

/** Returns Alipay's result code: 9000 paid, 6001 cancelled. */
export async function payByAlipay(order: string): Promise<number> {
  if (!alipay) throw { msg: '当前版本不支持支付宝' }
  alipay.setScheme(config.aliPayId)
  const { resultStatus } = await alipay.pay(order)
  return Number(resultStatus)
}
