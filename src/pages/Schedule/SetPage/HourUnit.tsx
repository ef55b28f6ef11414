/*
 * Lets the user choose the unit in which work is counted, and saves it with the button. The choice
 * stays in local state until then and takes precedence over the stored setting. `leave` is handed
 * to `saveAndLeave` and goes back to the settings screen.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Cell } from '@/components/Cell'
import { useActionSheet } from '@/components/Modal/ActionSheet'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { useSettings } from './useSettings'

/** The server stores the index of the unit. */
const UNITS = ['小时', '天']

/** Whether work is counted in hours or in days. */
export function HourUnit({ navigation }: ScreenProps<ScheduleScreens, 'HourUnit'>) {
  const leave = () => navigation.popTo('SetPage')
  const { settings, loading, saveAndLeave, isBusy } = useSettings()
  const { showActionSheet } = useActionSheet()
  const [chosen, setChosen] = useState<string>()
  if (!settings) return <Notice {...loading} />

  // The stored index is converted to its text: "1" gives "天". A missing or unknown index gives
  // undefined, which disables the button, so `indexOf` can't turn it into a saved "-1".
  const unit = chosen ?? UNITS[Number(settings.workTimeUnit)]
  return (
    <>
      <View style={styles.page}>
        <Cell
          role="button"
          title="工时单位"
          info={unit}
          onPress={() => showActionSheet({ actions: UNITS, onSelect: setChosen })}
        />
      </View>
      <SubmitBar
        label="保存"
        submit={() => void saveAndLeave({ workTimeUnit: String(UNITS.indexOf(unit ?? '')) }, leave)}
        isBusy={isBusy}
        isDisabled={!unit}
      />
    </>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
