import { useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { isRefused } from '@/api/failure'
import { Calendar } from '@/components/Calendar'
import { getWeekDays } from '@/components/Calendar/weeks'
import { Icon } from '@/components/Icon'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getPersonalData } from '@/services/schedule/statistics'
import { useDispatch, useSelector } from '@/store'
import { today } from '@/utils/days'
import { HoursFigures } from '../components/HoursFigures'
import { useMissing } from '../useMissing'
import { useShiftTypes } from '../useShiftTypes'
import { ApplyButtons } from './ApplyButtons'
import { DayCellMarks } from './DayCellMarks'
import { DayPanel } from './DayPanel'
import { useMonth } from './useMonth'

/** A nurse's own calendar, with her shifts and wishes, and links to her applications. */
export function MainPage({ navigation }: ScreenProps<ScheduleScreens, 'MainPage'>) {
  const dispatch = useDispatch()
  const isAdmin = useSelector(({ schedule }) => schedule.isAdmin)
  const firstDay = useSelector(({ schedule }) => schedule.scheduleSetDetail.firstDayOfCycle)
  const [mode, setMode] = useState<'calendar' | 'week'>('calendar')
  const [selected, setSelected] = useState('')
  const [month, setMonth] = useState(today)
  const [week, setWeek] = useState(() => getWeekDays(firstDay))
  const { shifts, loading, wishes, reloadWishes } = useMonth(month)
  useShiftTypes()
  useMissing('settings')
  const missingRights = useMissing('rights')
  // If the server refuses to tell them, the page is that of a member.
  const isKnown = !missingRights || isRefused(missingRights.failure)

  const range = { rangeStartDate: week[0] ?? '', rangeEndDate: week[6] ?? '' }
  const { record: hours } = useRecord(week[0], () => dispatch(getPersonalData(range)))

  useLayoutEffect(() => {
    const [text, page] = isAdmin
      ? (['排班管理', 'MenuPage'] as const)
      : (['全科排班', 'CreateSchedule'] as const)
    navigation.setOptions({
      headerRight: () =>
        isKnown && (
          <TextButton
            role="link"
            type="primary"
            text={text}
            onPress={() => navigation.navigate(page)}
          />
        ),
    })
  }, [navigation, isAdmin, isKnown])

  return (
    <>
      <ScrollView style={styles.page}>
        <Calendar
          mode={mode}
          firstDayOfCycle={firstDay}
          onSelectedChange={setSelected}
          onMonthYearChange={setMonth}
          onWeekChange={setWeek}
          dayCellRender={(day, isSelected) => (
            <DayCellMarks
              markList={shifts?.[day]}
              hasWish={!!wishes[day]}
              isSelected={isSelected}
            />
          )}
        />
        {(!shifts || loading.failure) && <Notice isSmall {...loading} />}
        <DayPanel
          day={selected}
          shift={shifts?.[selected]?.[0]}
          wish={wishes[selected]}
          refresh={reloadWishes}
          isWeek={mode === 'week'}
          onToggleWeekExpand={() => setMode(mode === 'week' ? 'calendar' : 'week')}
        />
        <Touch
          role="link"
          style={styles.hours}
          onPress={() => navigation.navigate('PersonalSummary')}
        >
          <HoursFigures hours={hours} depositLabel="累计欠存" />
          <Icon name="forward" size={16} color={theme.grey} />
        </Touch>
      </ScrollView>
      <ApplyButtons date={selected} />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hours: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: 10,
    paddingRight: 12,
    backgroundColor: theme.white,
  },
})
