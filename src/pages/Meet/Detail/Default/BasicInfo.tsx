/*
 * Shows a meeting's name, price, time, place and notes on a card. `meetingStatus` and
 * `isPaySuccess` select what is said about the payment: a paid mark in place of the price, a
 * warning that payment hasn't opened, or the period in which it is due. The tips share one style
 * object.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { IconLine } from '@/components/IconLine'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { hasFee } from '@/components/Meet/status'
import { VoucherTip } from '@/components/Meet/VoucherTip'
import { Price } from '@/components/Price'
import { TipInfo } from '@/components/TipInfo'
import { theme } from '@/components/theme'

export function BasicInfo({ meetInfo, meetingStatus, isPaySuccess, initData }: MeetJoinState) {
  const { meetName, money, startDate, location, content } = meetInfo
  // The defaults keep the word "undefined" out of `payTime`. With only an end date of 2026-05-11
  // it reads ` ~ 2026-05-11`.
  const { payStartDate = '', payEndDate = '' } = meetInfo
  const payTime = `${payStartDate} ~ ${payEndDate}`
  // Covers the two states in which the period is shown as a reminder. `JOIN_PAY_NOT_START` isn't
  // among them, as it has a tip of its own with the same period.
  const isDue = meetingStatus === 'JOIN_UPLOADING' || meetingStatus === 'JOIN_PAY_WAIT'

  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={styles.name}>
          {meetName}
        </Text>
        {isPaySuccess && hasFee(meetInfo) ? (
          <Text style={styles.paid}>已缴费</Text>
        ) : (
          <Price money={money} />
        )}
      </View>
      <IconLine icon="clock" text={startDate && `时间：${startDate}`} />
      <IconLine icon="location" text={location && `地址：${location}`} />
      {meetingStatus === 'JOIN_PAY_NOT_START' && (
        <Tip msg={`支付尚未开始，请在（${payTime}）内完成支付。`} />
      )}
      {isDue && (payStartDate || payEndDate) && <Tip msg={`缴费时间：${payTime}`} />}
      {content && <Tip msg={content} />}
      <VoucherTip meetInfo={meetInfo} initData={initData} {...tip} />
    </Card>
  )
}

const Tip = ({ msg }: { msg: string }) => <TipInfo isShowIcon msg={msg} {...tip} />

const styles = StyleSheet.create({
  card: { gap: 8, marginVertical: 10, marginHorizontal: 7, padding: 14 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  name: { ...theme.text.large, flex: 1, minWidth: 0, color: theme.black, fontWeight: 'bold' },
  paid: { ...theme.text.normal, color: theme.slate },
  tip: { width: '100%' },
  tipBar: { minHeight: 30 },
})

/**
 * Has to follow `styles`, which it reads as soon as the module is evaluated. The components above
 * read it later, when they render.
 */
const tip = { style: styles.tip, blockStyle: styles.tipBar }
