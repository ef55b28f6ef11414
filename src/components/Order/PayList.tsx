import { StyleSheet, Text, View } from 'react-native'
import { isWeapp, isWeChat } from '@/platform/browser'
import type { PayWay } from '@/services/payment'
import { Icon } from '../Icon'
import { Touch } from '../Touch'
import { theme } from '../theme'
import { payWays } from './payWays'

/** "upload" sends the voucher of a bank transfer that was already made. */
export const PAY_TYPES = { WECHAT: 'tenPay', UPLOAD: 'upload' } as const

export type PayType = PayWay | 'upload'

type PayListProps = {
  list: readonly string[]
  payType?: PayType
  onSelect: (payType: PayType) => void
}

export function PayList({ list, payType, onSelect }: PayListProps) {
  const isUpload = payType === PAY_TYPES.UPLOAD
  const offered = isUpload ? (['transfer'] as const) : list.filter(isPossible)
  if (!offered.length) return <Text style={styles.none}>此处没有可用的支付方式</Text>
  return (
    <View role="radiogroup">
      {offered.map((way) => {
        const { label, longLabel = label, icon, color } = payWays[way]
        const isChosen = isUpload || way === payType
        return (
          <Touch
            key={way}
            role="radio"
            aria-checked={isChosen}
            style={styles.row}
            onPress={() => onSelect(isUpload ? payType : way)}
          >
            <Icon name={icon} color={color} />
            <Text style={styles.label}>{longLabel}</Text>
            <View style={[styles.mark, isChosen && styles.chosen]}>
              {isChosen && <Icon name="check" size={14} color={theme.white} />}
            </View>
          </Touch>
        )
      })}
    </View>
  )
}

/** "付呗" is only offered in WeChat's own browser: its payment page uses WeChat Pay, which only works there. */
const isPossible = (way: string): way is PayWay =>
  way in payWays && (way !== 'fubeiPay' || (isWeChat() && !isWeapp()))

const styles = StyleSheet.create({
  none: { ...theme.text.normal, color: theme.slate },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { ...theme.text.normal, flex: 1, color: theme.black },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.outline,
    borderRadius: 10,
  },
  chosen: { borderColor: theme.primaryColor, backgroundColor: theme.primaryColor },
})
