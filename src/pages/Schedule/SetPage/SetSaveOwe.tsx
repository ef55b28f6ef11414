/*
 * Edits four settings about working hours, each saved as soon as it changes, with no submit
 * button. `useSettings` supplies the settings and `save`, and each handler passes only the field
 * that it changes. While a save runs, `isBusy` disables all four cells, so a second change can't
 * overlap it.
 */
import { StyleSheet, Text } from 'react-native'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { PickerCell } from './PickerCell'
import { SwitchCell } from './SwitchCell'
import { useSettings } from './useSettings'

/**
 * Both ends are included: `upTo(24)` gives 25 options, from 0 to 24. Labels are texts while values
 * stay numbers.
 */
const upTo = (most: number) =>
  Array.from({ length: most + 1 }, (_, hours) => ({ label: `${hours}`, value: hours }))

/** How many hours a nurse has to work, and what counts towards her balance of hours. */
export function SetSaveOwe() {
  const { settings, loading, save, isBusy } = useSettings()
  if (!settings) return <Notice {...loading} />

  // An unset figure becomes an empty text, so that the cell shows nothing instead of "undefined".
  // The pickers wrap the figure in an array because a path has one entry per column, and `Number`
  // turns the picked value back into a number for the request.
  const { cycleWorkingHour = '', dailyWorkingHour = '' } = settings
  return (
    <>
      <PickerCell
        title="周期标准工时"
        pickerTitle="周期标准工时"
        info={`${cycleWorkingHour}`}
        dict={upTo(100)}
        value={[cycleWorkingHour]}
        isBusy={isBusy}
        onChange={([hours]) => void save({ cycleWorkingHour: Number(hours) })}
      />
      <PickerCell
        title="每日标准工时"
        pickerTitle="每日标准工时"
        info={`${dailyWorkingHour}`}
        dict={upTo(24)}
        value={[dailyWorkingHour]}
        isBusy={isBusy}
        onChange={([hours]) => void save({ dailyWorkingHour: Number(hours) })}
      />
      <SwitchCell
        title="加扣班计入存欠"
        value={settings.isOvertimeDeductionIncludedInBalance}
        isBusy={isBusy}
        onChange={(value) => void save({ isOvertimeDeductionIncludedInBalance: value })}
      />
      <Text style={styles.hint}>关闭后，所有周期的加扣班都不会计入存欠中。</Text>
      <SwitchCell
        title="加扣班精确到分钟"
        value={settings.isOvertimeDeductionAccurateToMinute}
        isBusy={isBusy}
        onChange={(value) => void save({ isOvertimeDeductionAccurateToMinute: value })}
      />
      <Text style={styles.hint}>开启后，申请加扣班可精确到分钟。</Text>
    </>
  )
}

const styles = StyleSheet.create({
  hint: { ...theme.text.small, paddingVertical: 8, paddingHorizontal: 20, color: theme.slate },
})
