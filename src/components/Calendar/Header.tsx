/*
 * Draws the row above the days: an arrow at each end, and between them the month and, in week
 * mode, the week. It holds no state. The arrows ask for a step through `move`, while the two menus
 * jump straight to a day or a week through `showMonth` and `showWeek`. A `weeks` of 0 hides the
 * week menu and turns the arrows' labels from weeks to months.
 */
import { Animated, StyleSheet, Text, View } from 'react-native'
import { addMonths, firstOfMonth, monthOf } from '@/utils/days'
import { PickerTrigger } from '../Form/PickerTrigger'
import { Icon } from '../Icon'
import { IconButton } from '../IconButton'
import { TextMenu } from '../Menu'
import { theme } from '../theme'
import type { useSlide } from './useSlide'
import { getMonthOptions, monthName } from './weeks'

type HeaderProps = {
  /** A day of the month that is shown. */
  day: string
  /** How many weeks the user can choose from. 0 if the whole month is shown. */
  weeks: number
  /**
   * Counts from 0, as does the index given to `showWeek`; only the name adds 1.
   */
  weekNumber: number
  /**
   * The names slide and fade together with the days; the arrows stay in place.
   */
  style: ReturnType<typeof useSlide>['style']
  move: (steps: 1 | -1) => void
  showMonth: (day: string) => void
  showWeek: (index: number) => void
}

export function Header(props: HeaderProps) {
  const { day, weeks, weekNumber, style, move, showMonth, showWeek } = props
  const weekName = (index: number) => `第${index + 1}周`
  // Also passed to `getMonthOptions`, so that the shown year can be chosen even when it is far
  // from today.
  const year = Number(day.slice(0, 4))

  // Turns a picker value such as "2025-02" into a distance in months. From 2024/05/26 that is 1 *
  // 12 + 2 - 5 = 9, so `showMonth` gets a day nine months later rather than the first of the
  // month.
  function choose(month: string) {
    const years = Number(month.slice(0, 4)) - year
    showMonth(addMonths(day, years * 12 + Number(month.slice(5)) - monthOf(day)))
  }

  return (
    <View style={styles.row}>
      <IconButton
        icon="back"
        label={weeks ? '上一周' : '上一月'}
        {...arrow}
        onPress={() => move(-1)}
      />
      <Animated.View style={[styles.names, style]}>
        <PickerTrigger
          dict={getMonthOptions(year)}
          value={[year, firstOfMonth(day).slice(0, 7).replace('/', '-')]}
          pickerTitle="选择年月"
          onChange={([, month]) => choose(String(month))}
          style={styles.month}
        >
          <Text style={styles.monthName}>{monthName(day)}</Text>
          <Icon name="down" size={14} />
        </PickerTrigger>
        {weeks > 0 && (
          <TextMenu
            text={weekName(weekNumber)}
            color={theme.black}
            items={Array.from({ length: weeks }, (_, index) => ({
              label: weekName(index),
              isCurrent: index === weekNumber,
              onPress: () => showWeek(index),
            }))}
          />
        )}
      </Animated.View>
      <IconButton
        icon="forward"
        label={weeks ? '下一周' : '下一月'}
        {...arrow}
        onPress={() => move(1)}
      />
    </View>
  )
}

const arrow = { size: 18, color: theme.primaryColor }

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  names: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  month: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  monthName: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
