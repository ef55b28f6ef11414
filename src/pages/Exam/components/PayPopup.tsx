import { useState } from 'react'
import { Platform, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Icon } from '@/components/Icon'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { agreeToPay } from '@/components/Order/agreeToPay'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { VipAgreement } from '@/components/VipAgreement'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import { useWxPay } from '@/hooks/useWxPay'
import { getCourseWxPayInfo } from '@/services/course/purchase'
import { insertQuestionTagPrice } from '@/services/exam/banks'
import type { QuestionBank } from '@/services/exam/types'
import { getVipOrderInfo, getVipTypes, getVipWxPayInfo } from '@/services/vip'
import { useDispatch } from '@/store'
import { PriceOptionCard } from './PriceOptionCard'

type PayPopupProps = { bank: QuestionBank; onClose: () => void; onBuySuccess: () => void }

const IN_APP = { payWay: 'tenPay', environment: 'APP_PAY' } as const

/**
 * Sells a question bank, or the membership that includes all of them. It closes after each payment, also a
 * failed one. Before it opens again, `useBankAccess` asks the server whether the user has the bank already.
 */
export function PayPopup({ bank, onClose, onBuySuccess }: PayPopupProps) {
  const { id, questionTag, price } = bank
  const dispatch = useDispatch()
  const { wxPay } = useWxPay(onClose)
  const [wantsAll, setWantsAll] = useState(false)
  const { record: types } = useRecord('types', () => dispatch(getVipTypes()), '会员价格加载失败')
  const type = types?.[0]
  const memberPrice = type?.hasDiscount === 'Y' ? type.discountMoney : type?.money
  // A membership without a price isn't offered.
  const member = memberPrice ? type : undefined
  const vipType = wantsAll ? member?.vipType : undefined

  async function getPayInfo() {
    if (vipType) {
      const { docNo } = await dispatch(getVipOrderInfo({ ...IN_APP, vipType }))
      return dispatch(getVipWxPayInfo(docNo))
    }
    const order = await dispatch(insertQuestionTagPrice({ ...IN_APP, courseFid: id }))
    const { docNo } = await agreeToPay(order, price)
    return dispatch(getCourseWxPayInfo(docNo))
  }

  const { submit, isBusy } = useSubmit(async () => {
    const goods = vipType
      ? ({ type: 'VIP', id: vipType, routeBack: { fromPage: 'QUESTION' } } as const)
      : ({ type: 'QUESTION', id, price: Number(price) } as const)
    await wxPay({ getPayInfo, onSuccess: onBuySuccess, ...goods })
    if (Platform.OS === 'web') onClose()
  }, '支付有误，请稍后再试')

  return (
    <Sheet label={questionTag} onClose={onClose}>
      <SheetBar title={questionTag} onClose={onClose} />
      <View pointerEvents={isBusy ? 'none' : 'auto'} style={styles.content}>
        <View role="radiogroup" style={styles.options}>
          <PriceOptionCard
            title="单价"
            price={price}
            isActive={!wantsAll}
            onPress={() => setWantsAll(false)}
          />
          <PriceOptionCard
            title="会员价"
            price={0}
            discountPrice={price}
            isActive={wantsAll}
            disabled={!member}
            onPress={() => setWantsAll(true)}
          />
        </View>
        {member && (
          <Touch
            role="checkbox"
            aria-checked={wantsAll}
            style={styles.member}
            onPress={() => setWantsAll(!wantsAll)}
          >
            <Icon name="crown" size={20} color={theme.warnColor} />
            <Text style={styles.offer}>成为会员，题库全免</Text>
            <Text style={styles.price}>￥{memberPrice}</Text>
            <Icon name="check" size={20} color={wantsAll ? theme.primaryColor : theme.line} />
          </Touch>
        )}
        {wantsAll && <VipAgreement />}
        <Button
          type="primary"
          label={`${vipType ? memberPrice : price}元立即购买`}
          loading={isBusy}
          disabled={isBusy}
          onPress={() => void submit()}
        />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20, paddingTop: 0 },
  options: { flexDirection: 'row', gap: 12 },
  member: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  offer: { ...theme.text.normal, flex: 1, color: theme.black },
  price: { ...theme.text.normal, color: theme.red, fontWeight: 'bold' },
})
