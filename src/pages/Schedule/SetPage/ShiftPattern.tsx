/*
 * Chooses the first day of a planning cycle and previews the span that follows from it. The stored
 * `mode` decides whether weekdays or dates are offered. A choice stays in local state, updates the
 * preview through `cycleOf`, and reaches the server only with the save button, after which `leave`
 * returns to the settings screen.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Cell } from '@/components/Cell'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { PickerCell } from './PickerCell'
import { useSettings } from './useSettings'

const WEEKDAYS = ['周一', '周二', '周三', '周四', '周五', '周六', '周天']
/**
 * The dates stop at 28, the last day that every month has.
 */
const DATES = Array.from({ length: 28 }, (_, i) => `${i + 1}日`)
/** By the `mode` of the settings: 0 plans by the week, 2 by the month. */
const NAMES: Record<string, string> = { 0: '每周第一天', 2: '每月第一天' }

/** The day on which the department's cycles begin. */
export function ShiftPattern({ navigation }: ScreenProps<ScheduleScreens, 'ShiftPattern'>) {
  const leave = () => navigation.popTo('SetPage')
  const { settings, loading, saveAndLeave, isBusy } = useSettings()
  const [chosen, setChosen] = useState<string>()
  if (!settings) return <Notice {...loading} />

  const { mode = '0', firstDayOfCycle } = settings
  // The setting can hold "MONDAY", which is shown as "周一" to match an entry of `WEEKDAYS`. Other
  // values are used as they are, and a fresh choice goes before both.
  const firstDay = chosen ?? (firstDayOfCycle === 'MONDAY' ? '周一' : firstDayOfCycle)
  const days = mode === '0' ? WEEKDAYS : DATES

  return (
    <>
      <View style={styles.page}>
        <PickerCell
          title={NAMES[mode] ?? ''}
          info={firstDay}
          dict={days.map((day) => ({ label: day, value: day }))}
          value={firstDay ? [firstDay] : []}
          onChange={([day]) => setChosen(String(day))}
        />
        <Cell noArrow title="排班周期预览" info={cycleOf(days, firstDay)} />
      </View>
      <SubmitBar
        label="保存"
        submit={() => void saveAndLeave({ firstDayOfCycle: firstDay }, leave)}
        isBusy={isBusy}
        isDisabled={!firstDay}
      />
    </>
  )
}

/** A text such as "周三至下周二". Empty if the first day was chosen for another mode. */
function cycleOf(days: string[], firstDay = ''): string {
  // The cycle ends on the day before its first day. "周三" has index 2, so the end is index 1, "周二".
  // Among the dates, "5日" gives "5日至下月4日".
  const place = days.indexOf(firstDay)
  // Compares by reference, so callers have to pass the `WEEKDAYS` constant itself and not a copy.
  const isWeek = days === WEEKDAYS
  if (place < 0) return ''
  // The first entry has no predecessor in the list, and its cycle ends within the same week or
  // month.
  if (place === 0) return isWeek ? '周一至周日' : '1日至月末'
  return `${firstDay}至下${isWeek ? '' : '月'}${days[place - 1]}`
}

const styles = StyleSheet.create({ page: { flex: 1 } })
