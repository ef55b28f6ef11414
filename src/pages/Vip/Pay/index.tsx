import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Header } from '@/components/Header'
import { LoadingFooter } from '@/components/LoadingFooter'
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

/** What a membership is, and the way to buy or to renew it. */
export function Pay({ navigation }: ScreenProps<VipScreens, 'Pay'>) {
  const dispatch = useDispatch()
  const complete = useProfileCompletion()
  const [isScrolled, setScrolled] = useState(false)
  const { record, isLoading, reload } = useRecord(
    'own',
    () => dispatch(getVipInfo()).catch(complete),
    '会员信息加载失败',
  )
  const { wxPay } = useWxPay(reload)
  const vip = record?.vipInfo ?? {}
  const { vipType, vipStatus } = vip
  const price = priceOf(vip)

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
        title={vipStatus === 'Y' ? '我的会员' : '成为会员'}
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
      {record || !isLoading ? (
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
          <LoadingFooter />
        </View>
      )}
      <BottomBar style={styles.bar}>
        <Button
          type="primary"
          label={price ? `${label}${price}元/年` : '立即加入'}
          loading={isBusy}
          disabled={isBusy || (isLoading && !record)}
          style={styles.button}
          onPress={() => (vipType ? buy(vipType) : reload())}
        />
        {!!vipType && <VipAgreement />}
      </BottomBar>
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
