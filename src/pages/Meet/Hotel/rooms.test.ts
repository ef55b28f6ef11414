import { isBookable, isOver, nightsOf, obstacleOf, roomsOf } from './rooms'

const hotel = { id: 'lake', hotelName: '云州国际酒店' }

test('a hotel offers only the types of rooms that it has', () => {
  const rooms = roomsOf({
    ...hotel,
    singleNum: 0,
    doubleNum: 3,
    doublePrice: 380,
    otherNum: 2,
    otherName: '家庭房',
  })
  expect(rooms.map(({ roomType, name }) => [roomType, name])).toEqual([
    ['D', '标间'],
    ['O', '家庭房'],
  ])
  expect(rooms[0]?.price).toBe(380)
})

test.each([undefined, '' as never])(
  'a room cannot be booked if its price or the number of free rooms is %p',
  (none) => {
    const rooms = roomsOf({
      ...hotel,
      singleNum: 9,
      sleftNum: none,
      singlePrice: 420,
      doubleNum: 9,
      dleftNum: 3,
      doublePrice: none,
      otherNum: 9,
      oleftNum: 3,
      otherPrice: 560,
    })
    expect(rooms.map(obstacleOf)).toEqual(['房间已售完', '该房型暂不可预订', undefined])
  },
)

test('the nights of a stay are counted, also across the end of a month', () => {
  expect(nightsOf({ inDate: '2025-04-29', outDate: '2025-05-02' })).toBe(3)
  expect(nightsOf({ inDate: '2025-05-02', outDate: '2025-05-01' })).toBe(0)
  expect(nightsOf({ inDate: '2025-05-02' })).toBe(0)
})

test.each([
  [{ inDate: '2025-05-02', outDate: '2025-05-04' }, true],
  [{ inDate: '2025-05-03', outDate: '2025-05-04' }, false],
  [{ outDate: '2025-05-02' }, true],
  [{}, false],
])('on 3 May, the stay %j is over: %s', (stay, expected) => {
  jest.useFakeTimers({ now: new Date('2025-05-03T23:00:00') })
  expect(isOver(stay)).toBe(expected)
})

test('rooms can be booked from the first day until the end of the last one', () => {
  const offer = { ...hotel, openDate: '2025/05/01', endDate: '2025/05/03' }
  jest.useFakeTimers({ now: new Date('2025-05-03T23:00:00') })
  expect(isBookable(offer)).toBe(true)
  jest.setSystemTime(new Date('2025-05-04T00:00:00'))
  expect(isBookable(offer)).toBe(false)
  expect(isBookable(hotel)).toBe(false)
})
