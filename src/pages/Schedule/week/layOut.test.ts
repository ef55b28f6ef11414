import { getWeekDays } from '@/components/Calendar/weeks'
import { layOut } from './layOut'

const shift = (name: string) => [{ name }]
const types = ['一', '二', '三', '四', '五', '六', '日'].map(shift)
const record = (startDate: string, endDate: string) => ({
  id: 5,
  startDate,
  endDate,
  postStatus: 'Y',
  details: JSON.stringify([{ userId: 'U1', userName: '林', types }]),
})
const namesIn = (days: string[], week: ReturnType<typeof record>) =>
  layOut(week, days).rows[0]?.types.map(([entry]) => entry?.name ?? '')

test('a record lies under its own days, also after the cycle has got a new first day', () => {
  const week = record('2024-12-30', '2025-01-05')
  expect(layOut(week, getWeekDays('周一', '2025/01/01'))).toMatchObject({ id: 5, postStatus: 'Y' })
  const shown = getWeekDays('周三', '2025/01/01')
  expect(namesIn(shown, week)).toEqual(['三', '四', '五', '六', '日', '', ''])
  // It is the record of other days: the shown week is to get one of its own.
  expect(layOut(week, shown)).toMatchObject({ id: undefined, postStatus: '' })
})
