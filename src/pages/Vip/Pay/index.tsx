import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { isExpiredLogin } from '@/api/failure'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Header } from '@/components/Header'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { VipAgreement } from '@/components/VipAgreement'
import { useProfileCompletion } from '@/hooks/useProfileCompletion'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import { useWxPay } from '@/hooks/useWxPay'
import type { ScreenProps, VipScreens } from '@/routes/routes'
import { getVipInfo, getVipOrderInfo, getVipWxPayInfo, priceOf } from '@/services/vip'
import { useDispatch } from '@/store'
import { MemberBenefits } from './MemberBenefits'
import { VipCard } from './VipCard'

/** Describes the membership. The user can buy or renew it here. */
export function Pay({ navigation }: ScreenProps<VipScreens, 'Pay'>) {
  const dispatch = useDispatch()
  const complete = useProfileCompletion()
  const [isScrolled, setScrolled] = useState(false)
  const { record, ...loading } = useRecord(
    'own',
    () => dispatch(getVipInfo()).catch(complete),
    '会员信息加载失败',
  )
  const { wxPay } = useWxPay(loading.reload)
  const vip = record?.vipInfo ?? {}
  const { vipType, vipStatus } = vip
  const price = priceOf(vip)
  // Nobody is offered a membership that she may have already. Visitors sign in when they press the button.
  const isKnown = !!record || (!loading.isLoading && isExpiredLogin(loading.failure))

  const { submit: buy, isBusy } = useSubmit(async (type: string) => {
    await wxPay({
      getPayInfo: async () => {
        const order = { vipType: type, payWay: 'tenPay', environment: 'APP_PAY' } as const
        const { docNo } = await dispatch(getVipOrderInfo(order))
        return dispatch(getVipWxPayInfo(docNo))
      },
      type: 'VIP',
      id: type,
    })
  }, '支付有误，请稍后再试')

  const background = isScrolled ? theme.white : 'rgba(255, 255, 255, 0)'
  const label = vipStatus === 'Y' ? '续费支付' : '立即支付'
  return (
    <LinearGradient colors={['#FFE9C7', theme.backgroundColor]} style={styles.page}>
      <Header
        title={vipStatus === 'Y' ? '我的会员' : isKnown ? '成为会员' : 'Pelura会员'}
        bgColor={background}
        statusBarColor={background}
        rightRender={() => (
          <TextButton
            text="会员兑换"
            style={styles.exchange}
            onPress={() => navigation.navigate('InvestCode')}
          />
        )}
      />
      {isKnown ? (
        <ScrollView
          style={styles.page}
          contentContainerStyle={styles.content}
          showsVerticalScrollIndicator={false}
          bounces={false}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 5)}
        >
          <VipCard vip={vip} />
          <MemberBenefits />
        </ScrollView>
      ) : (
        <View style={styles.loading}>
          <Notice {...loading} />
        </View>
      )}
      {isKnown && (
        <BottomBar style={styles.bar}>
          <Button
            type="primary"
            label={price ? `${label}${price}元/年` : '立即加入'}
            loading={isBusy}
            disabled={isBusy}
            style={styles.button}
            onPress={() => (vipType ? buy(vipType) : loading.reload())}
          />
          {!!vipType && <VipAgreement />}
        </BottomBar>
      )}
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  exchange: { color: theme.black },
  page: { flex: 1 },
  loading: { flex: 1, justifyContent: 'center' },
  content: { gap: 14, paddingTop: 54, paddingBottom: 20, paddingHorizontal: 20 },
  bar: { flexDirection: 'column', alignItems: 'stretch' },
  button: { width: '100%' },
})
