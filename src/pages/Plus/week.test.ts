/*
 * Fixes how a stored week is read in its various shapes, and how it is then written out as text.
 */
import { formatFreeTime } from './MyOrders/formatFreeTime'
import { weekOf } from './week'

const tuesday = { Tuesday: [['08:00', '10:00']] }

// In the fourth row Monday is dropped because its value is text, not a list.
test.each([
  [[tuesday], tuesday],
  [tuesday, tuesday],
  [JSON.stringify([tuesday]), tuesday],
  [{ ...tuesday, Monday: '全天' }, tuesday],
  [[], {}],
  ['全天', {}],
  [undefined, {}],
])('the stored value %j is read as the week %j', (stored, week) => {
  expect(weekOf(stored)).toEqual(week)
})

// Monday comes first in the text although Tuesday is stored first. Its reversed and empty ranges
// vanish.
test.each([
  [
    [
      {
        ...tuesday,
        Monday: [
          ['14:00', '12:00'],
          ['09:00', '11:00'],
          ['', ''],
        ],
      },
    ],
    '周一 09:00-11:00；周二 08:00-10:00',
  ],
  [[], '暂无空闲时间'],
  [undefined, '暂无空闲时间'],
])('the free time %j is shown as "%s"', (workTimeList, text) => {
  expect(formatFreeTime({ workTimeList } as never)).toBe(text)
})
