import { StyleSheet, View } from 'react-native'
import { DashedLine } from '@/components/DashedLine'
import { Icon } from '@/components/Icon'
import { useSheet } from '@/components/Modal/useSheet'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { ScheduleOverview } from '@/services/schedule/weeks'
import type { ScheduleWish } from '@/services/schedule/wishes'
import { DayDetail } from './DayDetail'
import { WishForm } from './WishForm'

type DayPanelProps = {
  day: string
  shift?: ScheduleOverview[string][number]
  wish?: ScheduleWish
  refresh: () => void
  isWeek: boolean
  onToggleWeekExpand: () => void
}

/** The details of the chosen day, and a button that switches the calendar between a month and a week. */
export function DayPanel({ day, shift, wish, refresh, isWeek, onToggleWeekExpand }: DayPanelProps) {
  const form = useSheet()
  return (
    <View style={styles.panel}>
      <Touch
        aria-label={isWeek ? '展开整月' : '收起为一周'}
        style={styles.handle}
        onPress={onToggleWeekExpand}
      >
        <Icon name={isWeek ? 'down' : 'up'} size={14} color={theme.grey} />
      </Touch>
      <DashedLine />
      <DayDetail day={day} shift={shift} wish={wish} onUpdateWash={() => form.open(true)} />
      {form.content && wish && (
        <WishForm day={day} wish={wish} refresh={refresh} onClose={form.close} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { backgroundColor: theme.white },
  handle: { minHeight: 24, alignItems: 'center', justifyContent: 'center' },
})
