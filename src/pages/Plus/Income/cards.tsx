/*
 * Draws the cards for income, withdrawals and activity rewards. The first opens its order and the
 * second its withdrawal, while a reward has no page to open. Withdrawals and rewards share their
 * layout: a signed amount, a line with the date and a status tag, and a reason if refused. Status,
 * amount and breakdown are worked out by the settlement helpers, so the cards hold no rules about
 * them.
 */
import { StyleSheet, Text, View } from 'react-native'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { useDialog } from '@/components/Modal/dialog'
import { Tag, type TagType } from '@/components/Tag'
import { TextButton } from '@/components/TextButton'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { ActivityRewardRecord, IncomeRecord, SettlementRecord } from '@/services/plus/types'
import { toTwoDecimals } from '@/utils/numberUtil'
import { formatDate } from './formatDate'
import {
  breakdownOf,
  resolveOrderSettlementStatus,
  rewardStatus,
  settledAmount,
} from './settlement'

/** "￥12.50", "￥120"; nothing is "￥0.00". */
const money = (value: unknown) =>
  Number(value) ? `￥${toTwoDecimals(value).replace('.00', '')}` : '￥0.00'

/** What one visit has brought. */
export function IncomeCard({ record }: { record: IncomeRecord }) {
  const { navigate } = useNavigation()
  // Either of the two times may be missing: the service time shown is the completion if there is
  // one, else the time wished for.
  const { id, serviceName, title, completeDate, wishServiceTime } = record
  // A record without an id has no order to open, so a toast appears instead of a page without its
  // param.
  function open() {
    if (id) navigate('Plus', { screen: 'OrderDetail', params: { id } })
    else toast.show('订单ID不存在')
  }
  // Order income is held at zero or above: -5 is shown as "￥0.00", and so is a value that isn't a
  // number, as NaN falls back to 0 before the maximum is taken. The title falls through on empty
  // texts too, since it uses || and not ??.
  return (
    <ListCard title={serviceName || title || '护理服务'} onPress={open}>
      <InfoRow isSmall label="订单号" value={record.orderDocNo || '--'} />
      <InfoRow isSmall label="服务时间" value={formatDate(completeDate || wishServiceTime)} />
      <InfoRow
        isSmall
        label="订单收入"
        value={money(Math.max(0, Number(record.orderEarnings) || 0))}
      />
      <InfoRow isSmall label="奖励金" value={money(record.activityEarnings)} />
    </ListCard>
  )
}

/** One withdrawal of what her visits have brought. */
export function WithdrawalCard({ record }: { record: SettlementRecord }) {
  const { navigate } = useNavigation()
  // Holds the text and type of the tag for Line, and the reason of a refusal for the foot.
  const status = resolveOrderSettlementStatus(record)
  // The rows of the breakdown are keyed by label, so labels must differ within one withdrawal.
  return (
    <ListCard
      title="提现"
      aside={<Amount text={`-${settledAmount(record)}元`} />}
      foot={<Reason title="提现失败原因" reason={status.rejectReason} />}
      onPress={() => navigate('Plus', { screen: 'WithdrawalDetail', params: { id: record.id } })}
    >
      <Line time={record.fillDate} {...status} />
      {breakdownOf(record).map(({ label, amount }) => (
        <View key={label} style={styles.line}>
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
          <Text style={styles.text}>{amount}</Text>
        </View>
      ))}
    </ListCard>
  )
}

/** What an activity of the platform has brought. */
export const RewardCard = ({ record }: { record: ActivityRewardRecord }) => {
  // Not each status has a rejectReason in its type, so the foot tests for the key before reading
  // it.
  const status = rewardStatus(record)
  return (
    <ListCard
      title={record.activityName || '活动奖励'}
      aside={<Amount text={`+${Number(record.money) || 0}元`} />}
      foot={
        <Reason
          title="驳回原因"
          reason={'rejectReason' in status ? status.rejectReason : undefined}
        />
      }
    >
      <Line time={record.fillDate} {...status} />
    </ListCard>
  )
}

/**
 * The caller supplies the sign: minus for a withdrawal, plus for a reward.
 */
const Amount = ({ text }: { text: string }) => <Text style={styles.amount}>{text}</Text>

/**
 * The date takes the free width and so pushes the tag to the right edge. Callers spread a whole
 * status into it, of which it uses text and type.
 */
const Line = ({ time, text, type }: { time?: string; text: string; type: TagType }) => (
  <View style={styles.line}>
    <Text style={[styles.text, styles.label]}>{formatDate(time)}</Text>
    <Tag text={text} type={type} />
  </View>
)

/** Why it was refused: one line of it, and all of it for whoever presses. */
function Reason({ title, reason }: { title: string; reason?: string }) {
  // The hook stands before the early return, since it must run whether or not there's a reason. A
  // missing or empty reason draws nothing, so callers can pass it on unchecked.
  const { showAlert } = useDialog()
  if (!reason) return null
  return (
    <View style={styles.line}>
      <Text numberOfLines={1} style={[styles.label, styles.refusal]}>
        驳回原因：{reason}
      </Text>
      <TextButton
        type="primary"
        text="查看"
        aria-label={`查看${title}`}
        onPress={() => showAlert({ title, info: reason, infoAlign: 'left' })}
      />
    </View>
  )
}

/**
 * With flex 1 and minWidth 0, a long label is cut to its one line instead of pushing the amount or
 * button beside it out of the row. The refusal colour must follow label in the style list, as the
 * later style wins.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { ...theme.text.small, color: theme.slate },
  label: { ...theme.text.small, flex: 1, minWidth: 0, color: theme.slate },
  amount: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  refusal: { color: theme.red },
})
