/*
 * Shows what a meeting costs and starts the payment. `load` fetches the fee together with the
 * payment status, and a paid meeting replaces the whole page with a message and a way onward.
 * Otherwise the chosen method decides the path in `pay`: an upload opens the voucher sheet, and an
 * online method goes to `orderFee`. That hook checks the status again and calls `reload` if the
 * fee has been paid meanwhile, which brings this page to the message.
 */
import { useState } from 'react'
import { Platform, ScrollView, StyleSheet, Text } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { loadMeeting } from '@/components/Meet/loadMeeting'
import { isPaid } from '@/components/Meet/status'
import { useSheet } from '@/components/Modal/useSheet'
import { Message, Notice } from '@/components/Notice'
import { PAY_TYPES, PayList, type PayType } from '@/components/Order/PayList'
import { UploadVoucher } from '@/components/Order/UploadVoucher'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getMeetInfoForOrder } from '@/services/meet/fee'
import type { MeetForOrder } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { PayNotice } from './PayNotice'
import { useOrderFee } from './useOrderFee'

export function PayInfo({ route, navigation }: ScreenProps<MeetScreens, 'PayInfo'>) {
  const { id, liveId, meetingStatus } = route.params
  const dispatch = useDispatch()
  const { goBack, navigate } = useNavigation()

  /** Also asks whether the user has paid: in WeChat, the phone's back leads here again after the payment. */
  async function load() {
    // Both requests must succeed. If either is rejected, the load fails as a whole, so a fee is
    // never shown without knowing whether it has been paid.
    const [fee, meeting] = await Promise.all([
      dispatch(getMeetInfoForOrder(id)),
      dispatch(loadMeeting(id)),
    ])
    return { ...fee, hasPaid: isPaid(meeting) }
  }
  const { record: meet, ...loading } = useRecord(id, load, '费用加载失败')
  // The route's status sets only the starting choice, which `PayList` can change. With
  // 'JOIN_UPLOADING', the button opens the voucher sheet straight away.
  const [payType, setPayType] = useState<PayType>(
    meetingStatus === 'JOIN_UPLOADING' ? PAY_TYPES.UPLOAD : PAY_TYPES.WECHAT,
  )
  const voucher = useSheet()
  // The hooks stand above the early returns, since React needs the same hooks in the same order on
  // each render.
  const { orderFee, isBusy } = useOrderFee(id, loading.reload, liveId)
  if (!meet) return <Notice {...loading} gone="会议不存在" />
  if (meet.hasPaid) {
    // A visit with a `liveId` continues to the webcast, any other to the meeting. `pop` and
    // `popTo` go back to a screen that is already open instead of stacking a second one.
    const button = liveId
      ? {
          label: '去看直播',
          onPress: () =>
            navigate('Webcast', { screen: 'WebcastDetail', params: { liveId } }, { pop: true }),
        }
      : { label: '查看会议', onPress: () => navigation.popTo('MeetDetail', { id }) }
    return <Message text="已支付" button={button} />
  }

  const { meetName, headPicUrl, money = 0, costDetail = [] } = meet
  // Outside the web, WeChat is the only method. On the web the meeting's comma-separated list
  // counts: 'unionPay,aliPay,' becomes ['unionPay'], because Alipay and the empty last part are
  // dropped.
  const offered = Platform.OS === 'web' ? payTypesOf(meet) : [PAY_TYPES.WECHAT]

  function pay() {
    // An upload creates no order, so it is handled before the check of `offered` and works even if
    // the list doesn't contain it. That check is needed because WeChat can be preselected for a
    // meeting whose list is only 'unionPay'.
    if (payType === PAY_TYPES.UPLOAD) return voucher.open(true)
    if (!offered.includes(payType)) return toast.show('请选择支付方式')
    if (payType === 'unionPay') return toast.show('暂不支持银联支付，请选择其他支付方式')
    // TypeScript doesn't carry the check of `meet` above into a function declaration, so it is
    // repeated here.
    if (meet) orderFee(meet, payType)
  }

  function leave() {
    toast.show('上传成功')
    goBack()
  }

  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {config.payNoticeUrl && id === config.payNoticeMeetId ? (
          <PayNotice />
        ) : (
          <>
            <ListCard
              title={meetName}
              titleLines={2}
              photo={{ src: headPicUrl?.split(',')[0], icon: 'people' }}
            >
              <Text style={styles.money}>￥{money}</Text>
            </ListCard>
            <ListCard title="费用明细">
              {costDetail.map(({ goodsName, price }) => (
                <InfoRow key={goodsName} label={goodsName}>
                  <Text style={styles.price}>{price ?? 0}元</Text>
                </InfoRow>
              ))}
            </ListCard>
            <ListCard title="支付方式">
              <PayList list={offered} payType={payType} onSelect={setPayType} />
            </ListCard>
          </>
        )}
      </ScrollView>
      <BottomBar>
        <Text style={styles.total}>
          合计：<Text style={styles.money}>{money}元</Text>
        </Text>
        <Button
          type="primary"
          label={payType === PAY_TYPES.UPLOAD ? '上传缴费凭证' : '立即支付'}
          loading={isBusy}
          disabled={isBusy}
          style={styles.button}
          onPress={pay}
        />
      </BottomBar>
      {voucher.content && <UploadVoucher id={id} onClose={voucher.close} onSuccess={leave} />}
    </>
  )
}

/** An order with Alipay can't be paid in a browser. */
const payTypesOf = ({ payType = '' }: MeetForOrder) =>
  payType.split(',').filter((type) => type && type !== 'aliPay')

const styles = StyleSheet.create({
  page: { paddingBottom: 30 },
  money: { ...theme.text.large, color: theme.red, fontWeight: 'bold' },
  price: {
    ...theme.text.normal,
    flexGrow: 1,
    flexShrink: 0,
    color: theme.black,
    textAlign: 'right',
  },
  total: { ...theme.text.normal, flex: 1, color: theme.black },
  button: { minWidth: 150 },
})
