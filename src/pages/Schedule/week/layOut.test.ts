/*
 * Checks that a stored week lands on the right days of the shown week, and that loading it again
 * keeps the identity of rows and cells that haven't changed.
 */
import { getWeekDays } from '@/components/Calendar/weeks'
import { layOut, reuseRows } from './layOut'

const shift = (name: string) => [{ name }]
const types = ['一', '二', '三', '四', '五', '六', '日'].map(shift)
/**
 * `details` is JSON text, as in a stored record, so `layOut` has to parse it.
 */
const record = (startDate: string, endDate: string) => ({
  id: 5,
  startDate,
  endDate,
  postStatus: 'Y',
  details: JSON.stringify([{ userId: 'U1', userName: '林', types }]),
})
const namesIn = (days: string[], week: ReturnType<typeof record>) =>
  layOut(week, days).rows[0]?.types.map(([entry]) => entry?.name ?? '')

test('entries stay on their days, even after the department has changed the first day of its cycle', () => {
  const week = record('2024-12-30', '2025-01-05')
  expect(layOut(week, getWeekDays('周一', '2025/01/01'))).toMatchObject({ id: 5, postStatus: 'Y' })
  // The shown week starts two days after the record, so place 0 reads entry 2, which is 三. Places
  // 5 and 6 would read entries 7 and 8, which don't exist, and stay empty.
  const shown = getWeekDays('周三', '2025/01/01')
  expect(namesIn(shown, week)).toEqual(['三', '四', '五', '六', '日', '', ''])
  // The record covers other days, so the shown week gets a new record when it is saved.
  expect(layOut(week, shown)).toMatchObject({ id: undefined, postStatus: '' })
})

test('when a week is loaded again, rows and cells that look the same are reused', () => {
  // Each call parses the text anew, so two results share no rows or cells, and `===` can only hold
  // through `reuseRows`.
  const read = () => layOut(record('2024-12-30', '2025-01-05'), getWeekDays('周一', '2025/01/01'))
  const known = read().rows
  const changed = read()
  changed.rows[0]?.types.splice(2, 1, [])
  const cells = reuseRows(changed, known).rows[0]?.types ?? []
  expect(cells.map((cell, day) => cell === known[0]?.types[day])).toEqual(
    types.map((_, day) => day !== 2),
  )
  expect(cells[2]).toEqual([])
  expect(reuseRows(read(), known).rows[0]).toBe(known[0])
})
