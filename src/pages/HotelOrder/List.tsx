import { useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Card } from '@/components/Card'
import { Empty } from '@/components/Empty'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { PayList, type PayType } from '@/components/Order/PayList'
import { Price } from '@/components/Price'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import { getMeetInfo } from '@/services/meet/meeting'
import { useDispatch, useSelector } from '@/store'
import { usePackagePayment } from './usePackagePayment'

/** Sells a hotel package for the meeting that the user has opened last. */
export function List() {
  const dispatch = useDispatch()
  const shown = useSelector(({ meet }) => meet.detail.id)
  // The page keeps the id, because loading the meeting changes the store.
  const [id] = useState(shown)
  const [payWay, choose] = useState<PayType>('tenPay')
  const pay = usePackagePayment()
  const { submit, isBusy } = useSubmit(pay, '支付失败')
  const { record: meeting, ...loading } = useRecord(
    id,
    async () => (id ? dispatch(getMeetInfo(id)) : undefined),
    '会议加载失败',
  )

  const offer = config.hotelOffer
  if (!offer) return <Empty text="暂无可预订的住宿套餐" />
  if (!id) return <Empty text="请先打开要参加的会议" />
  if (!meeting) return <Notice {...loading} gone="会议不存在" />

  const { hotel, price, address, phone, introduction, content } = offer
  const { startDate = '', endDate = '' } = meeting
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <Card style={styles.card}>
          <Text role="heading" style={styles.title}>
            {hotel}
          </Text>
          <Price money={price} />
          <InfoRow label="会议" value={meeting.meetName} />
          <InfoRow label="住宿时间" value={`${startDate} 到 ${endDate}`} />
        </Card>
        <Card style={styles.card}>
          <Text style={styles.title}>酒店信息</Text>
          <InfoRow label="地址" value={address} />
          <InfoRow label="电话" value={phone} />
          <InfoRow label="介绍" value={introduction} />
        </Card>
        <Card style={styles.card}>
          <Text style={styles.title}>费用明细</Text>
          <InfoRow label={`✱ ${content}`} value={`￥${price}`} />
        </Card>
        <Card>
          <Text style={styles.title}>支付方式</Text>
          <PayList list={['tenPay', 'aliPay']} payType={payWay} onSelect={choose} />
        </Card>
      </ScrollView>
      <SubmitBar
        label="去支付"
        isBusy={isBusy}
        submit={() => void submit(meeting.id, payWay === 'aliPay' ? 'aliPay' : 'tenPay')}
      />
    </>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  card: { gap: 6 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
