/*
 * Checks the week arithmetic on its own, then the callbacks of a mounted calendar. The second part
 * is one long story under fake timers: each step starts from the day that the step before it left
 * active, so steps can't be reordered or removed alone. `PanelHost` is rendered beside the
 * calendar for the month picker.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { PanelHost } from '../Modal/PanelHost'
import { Calendar } from '.'
import { getMonthWeeks, getWeekDays } from './weeks'

// "MONDAY" and "1日" aren't in the list of weekdays, so they fall back to Monday. The last rows
// cross the end of a year.
test.each([
  ['周一', '2024/06/12', '2024/06/10'],
  ['周三', '2024/06/11', '2024/06/05'],
  ['周天', '2024/06/15', '2024/06/09'],
  ['MONDAY', '2024/06/12', '2024/06/10'],
  ['1日', '2024/06/12', '2024/06/10'],
  ['周三', '2025/01/01', '2025/01/01'],
  ['周三', '2024/12/31', '2024/12/25'],
])('if the cycle begins on %s, the week that contains %s begins on %s', (first, day, start) => {
  expect(getWeekDays(first, day)[0]).toBe(start)
})

// March 31, 2024 is a Sunday and begins a sixth week. February 2021 fits exactly into four weeks
// from Monday.
test('the weeks of a month contain all its days, also the 31st', () => {
  const days = getMonthWeeks('周天', '2024/03/15').flat()
  expect([days[0], days.at(-1)]).toEqual(['2024/02/25', '2024/04/06'])
  expect(getMonthWeeks('周一', '2021/02/10')).toHaveLength(4)
})

describe('onWeekChange and onMonthYearChange', () => {
  const onWeekChange = jest.fn()
  const onMonthYearChange = jest.fn()
  const draw = (firstDayOfCycle: string) => (
    <>
      <Calendar mode="week" {...{ firstDayOfCycle, onWeekChange, onMonthYearChange }} />
      <PanelHost />
    </>
  )
  // Returns the first call of each callback since the last time, and undefined for one that wasn't
  // called.
  const takeReported = () => {
    const [week, month] = [onWeekChange, onMonthYearChange].map(
      (callback) => callback.mock.calls[0]?.[0],
    )
    jest.clearAllMocks()
    return [week?.[0], month]
  }
  // Lets the slide end, since a step during the movement would be ignored.
  function press(label: string) {
    fireEvent.press(screen.getByLabelText(label))
    act(() => void jest.advanceTimersByTime(1000))
  }

  test('are called at once for each week and each month that is shown', () => {
    jest.useFakeTimers({ now: new Date(2024, 4, 22) })
    render(draw('周一'))
    expect(takeReported()).toEqual(['2024/05/20', '2024/05/22'])

    fireEvent.press(screen.getByLabelText('下一周'))
    // The second of two quick presses is ignored.
    fireEvent.press(screen.getByLabelText('下一周'))
    expect(takeReported()).toEqual(['2024/05/27', '2024/06/02'])
    expect(screen.getByText('第1周')).toBeTruthy()
    act(() => void jest.advanceTimersByTime(1000))

    // June 9 becomes active, still in June, so no month is reported.
    press('下一周')
    expect(takeReported()).toEqual(['2024/06/03', undefined])
    press('上一周')
    press('上一周')
    expect(takeReported()).toEqual(['2024/05/27', '2024/05/26'])

    // May 26 stays active, but its week now begins on Wednesday, May 22.
    screen.rerender(draw('周三'))
    expect(takeReported()).toEqual(['2024/05/22', undefined])

    // Scrolling ten rows of 40 selects November, six months on: May 26 becomes November 26.
    fireEvent.press(screen.getByText('2024年5月'))
    fireEvent(screen.getByLabelText('第2级'), 'scroll', {
      nativeEvent: { contentOffset: { y: 10 * 40 } },
    })
    fireEvent.press(screen.getByText('确定'))
    expect(takeReported()).toEqual(['2024/11/20', '2024/11/26'])
  })
})
