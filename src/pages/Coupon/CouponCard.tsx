/*
 * Draws one coupon: a coloured panel with the discount, then its name, expiry date, a button to
 * use it and instructions that unfold. The colours follow `isUsed` alone, while the button also
 * needs the caller's `canSpend` and a page on which this kind of coupon can be spent. Pressing the
 * button only navigates; nothing here changes the coupon.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { Coupon } from '@/services/user'

type CouponCardProps = {
  coupon: Coupon
  /** Whether the server has returned the state of this coupon. Otherwise it is only known from the chosen tab. */
  canSpend: boolean
}

export function CouponCard({ coupon, canSpend }: CouponCardProps) {
  const { couponName, endDate, description, isUsed, businessType } = coupon
  const { navigate } = useNavigation()
  const [isOpen, setOpen] = useState(false)
  // Only 'N' counts as valid. Used and expired coupons, and those without a state, are drawn in
  // grey.
  const isValid = isUsed === 'N'

  // An unlisted `businessType` gives undefined, which disables the button below. With `pop: true`,
  // navigation goes back to a `Home` that is already in the stack instead of adding another one.
  const spend = {
    1: () => navigate('Home', { screen: 'Meeting' }, { pop: true }),
    2: () => navigate('Home', { screen: 'Lesson' }, { pop: true }),
    3: () => navigate('Vip', { screen: 'Pay' }),
  }[businessType]

  return (
    <Card style={styles.card}>
      <Discount coupon={coupon} isValid={isValid} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {couponName}
        </Text>
        {!!endDate && (
          <Text style={styles.text}>有效期至 {dayjs(endDate).format('YYYY/MM/DD')}</Text>
        )}
        <View style={styles.foot}>
          <Touch aria-expanded={isOpen} style={styles.toggle} onPress={() => setOpen(!isOpen)}>
            <Text style={styles.text}>使用说明</Text>
            <Icon name={isOpen ? 'up' : 'down'} size={12} color={theme.slate} />
          </Touch>
          <Button
            size="mini"
            label="去使用"
            borderRadius={16}
            disabled={!isValid || !canSpend || !spend}
            style={[styles.button, isValid && styles.validButton]}
            labelStyle={isValid ? styles.validLabel : styles.label}
            onPress={spend}
          />
        </View>
        {isOpen && <Text style={styles.text}>{description || '暂无说明'}</Text>}
      </View>
    </Card>
  )
}

/**
 * Type '1' is a ratio and type '2' a fixed amount. Any other type leaves the large figure empty
 * and shows at most the caption.
 */
function Discount({ coupon, isValid }: { coupon: Coupon; isValid: boolean }) {
  // A missing ratio counts as 1 and is shown as 10折, which means the full price.
  const { discountType, discountRatio = 1, discountAmount = '', maxDiscountAmount } = coupon
  const isRatio = discountType === '1'
  // The caption is the upper limit of a ratio coupon, or the amount of any other. It is left out
  // when that value is empty or 0.
  const [most, limit] = isRatio ? ['最高可减', maxDiscountAmount] : ['优惠', discountAmount]
  const color = { color: isValid ? RED : '#474747' }
  // A ratio is shown in tenths: 0.85 becomes 8.5折. Rounding removes floating-point noise, since
  // 0.57 * 10 is 5.699999999999999, and `Number` then drops the trailing zeros, so 5.70 reads 5.7.
  // A fixed amount of 20.00 reads 20 in the large figure.
  return (
    <View style={[styles.discount, isValid && styles.validDiscount]}>
      <Text style={[styles.caption, color]}>
        {discountType === '2' && '￥'}
        <Text style={styles.value}>
          {isRatio && Number((discountRatio * 10).toFixed(2))}
          {discountType === '2' && String(discountAmount).replace('.00', '')}
        </Text>
        {isRatio && '折'}
      </Text>
      {!!limit && <Text style={[styles.caption, color]}>{`${most}${limit}元`}</Text>}
    </View>
  )
}

const RED = '#D92B10'

/**
 * The card has no padding of its own, so the discount panel reaches its edges, and `overflow:
 * 'hidden'` clips the panel to the card's outline.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginTop: 10,
    marginHorizontal: 20,
    paddingVertical: 0,
    paddingHorizontal: 0,
    overflow: 'hidden',
  },
  discount: {
    width: 110,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 6,
    backgroundColor: '#D9D9D9',
  },
  validDiscount: { backgroundColor: '#FFE7E7' },
  value: { ...theme.text.huge, fontWeight: 'bold' },
  caption: { ...theme.text.small, textAlign: 'center' },
  texts: { flex: 1, minWidth: 0, gap: 4, padding: 12 },
  name: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.small, color: theme.slate },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  button: { minWidth: 64, borderWidth: 0, backgroundColor: '#EBEBEB' },
  validButton: { backgroundColor: RED },
  label: { color: '#666666' },
  validLabel: { color: theme.white, fontWeight: 'bold' },
})
