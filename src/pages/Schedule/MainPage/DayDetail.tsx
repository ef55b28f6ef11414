import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { InfoRow } from '@/components/InfoRow'
import { Tag } from '@/components/Tag'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { shiftRanges } from '@/services/schedule/shiftRecords'
import type { ScheduleOverview } from '@/services/schedule/weeks'
import type { ScheduleWish } from '@/services/schedule/wishes'

type DayDetailProps = {
  day: string
  shift?: ScheduleOverview[string][number]
  /** Shown as long as nothing is planned. */
  wish?: ScheduleWish
  onUpdateWash: () => void
}

export function DayDetail({ day, shift, wish, onUpdateWash }: DayDetailProps) {
  // With the date, because the calendar above may show another week.
  const timeOf = (one: { time?: string }) =>
    `${dayjs(day).format('M月D日')} ${shiftRanges(one, '、')}`

  if (shift) {
    const [leave] = shift.vacation ?? []
    return (
      <View style={styles.detail}>
        <View style={styles.head}>
          <Text style={styles.name}>{shift.name}</Text>
          <Tag type="success" text="排班" />
        </View>
        <Text style={styles.time}>{timeOf(shift)}</Text>
        <InfoRow isSmall label="排班说明" value={shift.mode === 1 ? '休息' : '正常上班'} />
        {leave && <InfoRow isSmall label="请假说明" value={leave.vacationName} />}
      </View>
    )
  }
  if (!wish) return null
  return (
    <View style={styles.detail}>
      <View style={styles.head}>
        <Text style={styles.name}>{wish.typeName}</Text>
        <Tag type="warn" text="期望" />
        <View style={styles.space} />
        <TextButton hasArrow role="button" text="去修改" onPress={onUpdateWash} />
      </View>
      <Text style={styles.time}>{timeOf(wish)}</Text>
      <InfoRow isSmall label="期望原因" value={wish.remark || '无'} />
    </View>
  )
}

const styles = StyleSheet.create({
  detail: { gap: 4, paddingVertical: 12, paddingHorizontal: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  space: { flex: 1 },
  time: { ...theme.text.normal, color: theme.slate },
})
