import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { GradientBackground } from '@/components/GradientBackground'
import { Header } from '@/components/Header'
import { useStatusBar } from '@/components/Header/statusBar'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { getWithdrawalDetail } from '@/services/plus/income'
import type { SettlementRecord } from '@/services/plus/types'
import { useDispatch } from '@/store'
import { resolveOrderSettlementStatus, settledAmount } from '../Income/settlement'
import { Progress } from './Progress'

const titles = {
  processing: '提现处理中',
  paid: '到账成功',
  rejected: '提现驳回',
  unknown: '提现详情',
}

export function WithdrawalDetail({ route }: ScreenProps<PlusScreens, 'WithdrawalDetail'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const { record, ...loading } = useRecord(
    id,
    () => dispatch(getWithdrawalDetail({ id })),
    '提现详情加载失败',
  )
  const [isScrolled, setScrolled] = useState(false)
  useStatusBar(isScrolled ? 'dark-content' : 'light-content')

  return (
    <View style={styles.page}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 0)}
      >
        <GradientBackground style={styles.band}>
          <Text role="heading" style={styles.title}>
            {titles[resolveOrderSettlementStatus(record ?? {}).state]}
          </Text>
        </GradientBackground>
        <Card style={styles.card}>
          {record ? <Content record={record} /> : <Notice {...loading} gone="提现记录不存在" />}
        </Card>
      </ScrollView>
      <View style={styles.header}>
        <Header
          title={isScrolled ? '提现详情' : ''}
          bgColor={isScrolled ? theme.white : 'transparent'}
          statusBarColor={isScrolled ? theme.white : 'transparent'}
        />
      </View>
    </View>
  )
}

const Content = ({ record }: { record: SettlementRecord }) => {
  const { bankName, acntToNo = '' } = record
  const lastFour = acntToNo.replace(/\s/g, '').slice(-4)
  return (
    <>
      <Text style={styles.bank}>
        提现到-{bankName || '银行卡'}
        {lastFour && `(${lastFour})`}
      </Text>
      <Text style={styles.amount}>￥{settledAmount(record)}</Text>
      <View style={styles.line} />
      <InfoRow label="当前状态">
        <Progress record={record} />
      </InfoRow>
      <DetailInfo record={record} />
    </>
  )
}

const yuan = (value?: number | string) =>
  value === undefined || value === '' ? '--' : `${value}元`

const DetailInfo = ({ record }: { record: SettlementRecord }) => {
  const isPaid = resolveOrderSettlementStatus(record).state === 'paid'
  return (
    <View style={styles.facts}>
      <InfoRow label="提现金额" value={`${settledAmount(record)}元`} />
      {isPaid && (
        <>
          <InfoRow label="税金" value={yuan(record.estimatedTax)} />
          <InfoRow label="到账金额" value={yuan(record.finalPaidAmount)} />
        </>
      )}
      <InfoRow label="申请时间" value={record.fillDate || '--'} />
      {isPaid && <InfoRow label="到账时间" value={record.transferDate || '--'} />}
      {!!record.acntToNo && <InfoRow label="银行卡号" value={record.acntToNo} />}
      {!!record.serialNumber && <InfoRow label="提现单号" value={record.serialNumber} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.backgroundColor },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  band: { height: 200, alignItems: 'center', justifyContent: 'center' },
  title: { ...theme.text.huge, color: theme.white, fontWeight: 'bold' },
  card: { gap: 12, margin: 20, marginTop: -50 },
  bank: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  amount: { ...theme.text.huge, color: theme.black, fontWeight: 'bold', textAlign: 'center' },
  line: { height: 1, marginBottom: 8, backgroundColor: theme.line },
  facts: { gap: 8 },
})
