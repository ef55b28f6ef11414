/*
 * Checks day arithmetic on texts, at the ends of months and years and with input that holds no
 * day.
 */
import { addDays, addMonths, asDay, daysBetween, lastOfMonth, weekdayOf } from './days'

test.each([
  ['2024-06-10', '2024/06/10'],
  ['2024/6/1', '2024/06/01'],
  ['2024-06-10 23:59:59', '2024/06/10'],
  ['', ''],
  [undefined, ''],
  ['未知', ''],
])('reads %j as the day %j', (text, day) => expect(asDay(text)).toBe(day))

test('counts days across months, years and the start of summer time', () => {
  expect(addDays('2024/02/28', 2)).toBe('2024/03/01')
  expect(addDays('2025/01/03', -5)).toBe('2024/12/29')
  // Where summer time starts on 10 March 2024, local midnights are only 47 hours apart; counting
  // in UTC gives exactly 2 days.
  expect(daysBetween('2024/03/09', '2024/03/11')).toBe(2)
  expect(weekdayOf('2024/06/09')).toBe(0)
})

test('adding months keeps the day, or takes the last day of a shorter month', () => {
  expect(addMonths('2024/01/31', 1)).toBe('2024/02/29')
  expect(addMonths('2024/03/31', -1)).toBe('2024/02/29')
  expect(addMonths('2024/12/10', 1)).toBe('2025/01/10')
  expect(lastOfMonth('2024/12/10')).toBe('2024/12/31')
})
