/*
 * Shows the current planning mode and links to the screens for the cycle, the types of leave and
 * the shift groups. The mode is read from the store, not from the result of the request.
 */
import { Cell } from '@/components/Cell'
import { useRecord } from '@/hooks/useRecord'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getSetDetail } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'

const MODES: Record<string, string> = { 0: '周排班', 1: '半月排班', 2: '月排班' }

/** The department's settings for planning. */
export function SetPage({ navigation: { navigate } }: ScreenProps<ScheduleScreens, 'SetPage'>) {
  const dispatch = useDispatch()
  const { mode = '' } = useSelector(({ schedule }) => schedule.scheduleSetDetail)
  // Called only to fetch the settings when the screen opens; its result isn't used. Without a
  // known mode, the cell shows "--".
  useRecord('settings', () => dispatch(getSetDetail()))
  return (
    <>
      <Cell
        borderBottom
        title="排班模式"
        info={MODES[mode] ?? '--'}
        onPress={() => navigate('ShiftPattern')}
      />
      <Cell borderBottom title="假期类型" onPress={() => navigate('VacationType')} />
      <Cell title="班种组合" onPress={() => navigate('WorkGroup')} />
    </>
  )
}
