import type { PayWay } from '@/services/payment'
import type { IconName } from '../Icon/icons'
import { theme } from '../theme'

type Look = {
  label: string
  /** Replaces `label` in the list from which the user chooses. */
  longLabel?: string
  icon: IconName
  color: string
}

export const payWays: { [way in PayWay]: Look } = {
  tenPay: { label: '微信支付', icon: 'chats', color: '#07C160' },
  aliPay: { label: '支付宝', longLabel: '支付宝支付', icon: 'card', color: '#1677FF' },
  transfer: { label: '转账', icon: 'receipt', color: theme.warnColor },
  unionPay: { label: '银联支付', icon: 'card', color: '#D7000F' },
  fubeiPay: {
    label: '付呗支付',
    longLabel: '付呗支付（含微信、支付宝、银联）',
    icon: 'scan',
    color: '#41A0FF',
  },
}
