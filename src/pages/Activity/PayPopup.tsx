import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { CheckBox } from '@/components/Form/CheckBox'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { PayOption } from '@/services/activity'
import { formatMoney } from '@/utils/numberUtil'

type PayPopupProps = {
  /** The offers to choose from. */
  dict: PayOption[]
  /** The `name` of the offer that is chosen at first. */
  active: string
  /** Whether the user has a coupon that takes 10% off the price. She decides whether to spend it. */
  hasCoupon?: boolean
  isBusy: boolean
  onClose: () => void
  onPress: (option: PayOption, spendsCoupon: boolean) => void
  children?: ReactNode
}

export function PayPopup({
  dict,
  active,
  hasCoupon = false,
  isBusy,
  onClose,
  onPress,
  children,
}: PayPopupProps) {
  const [name, setName] = useState(active)
  const [wantsCoupon, setWantsCoupon] = useState(false)
  const option = dict.find((one) => one.name === name)
  const spendsCoupon = hasCoupon && wantsCoupon
  const amount = Number(option?.amount) || 0
  const price = spendsCoupon ? formatMoney(amount * 0.9) : option?.amount

  return (
    <Sheet label="支付" onClose={onClose}>
      <SheetBar title="支付" onClose={onClose} />
      <View style={styles.content}>
        <View role="radiogroup" style={styles.options}>
          {dict.map((one) => (
            <Touch
              key={one.name}
              role="radio"
              aria-checked={one.name === name}
              disabled={one.disabled}
              style={[
                styles.option,
                one.name === name && styles.chosen,
                one.disabled && styles.disabled,
              ]}
              onPress={() => setName(one.name)}
            >
              <Text style={styles.title}>{one.title}</Text>
              {!!one.oldAmount && <Text style={styles.oldAmount}>￥{one.oldAmount}</Text>}
              {!!one.amount && <Text style={styles.amount}>￥{one.amount}</Text>}
            </Touch>
          ))}
        </View>
        {hasCoupon && (
          <View style={styles.coupon}>
            <CheckBox
              option={{ label: '使用课程优惠券可享九折优惠', value: '' }}
              isSelect={wantsCoupon}
              onPress={() => setWantsCoupon(!wantsCoupon)}
            />
            <Text style={styles.saving}>-￥{formatMoney(amount * 0.1)}</Text>
          </View>
        )}
        {children}
        <Button
          type="primary"
          label={amount ? `${price}元立即购买` : '暂不可购买'}
          loading={isBusy}
          disabled={isBusy || !amount}
          onPress={() => option && onPress(option, spendsCoupon)}
        />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 20, paddingBottom: 20 },
  options: { flexDirection: 'row', gap: 10 },
  option: {
    flex: 1,
    minHeight: 98,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 6,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 10,
  },
  chosen: { borderColor: theme.primaryColor, backgroundColor: 'rgba(0, 203, 203, 0.08)' },
  disabled: { opacity: 0.2 },
  title: { ...theme.text.small, color: theme.black, textAlign: 'center' },
  oldAmount: { ...theme.text.small, color: theme.slate, textDecorationLine: 'line-through' },
  amount: { ...theme.text.title, color: theme.red, fontWeight: 'bold' },
  coupon: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  saving: { ...theme.text.normal, color: theme.red },
})
