import dayjs from 'dayjs'
import { ownStorage } from '@/api/ownStorage'
import { useRecord } from '@/hooks/useRecord'
import { getMyHotel } from '@/services/meet/hotels'
import type { BookedRoom, HotelChoice } from '@/services/meet/types'
import { useDispatch } from '@/store'

const PAID = 2

const nameOf = (meetId: string) => `HOTEL_${meetId}`

/** Without a price she is still choosing. */
type Choice = HotelChoice | (Partial<HotelChoice> & { meetId: string; totalPrice?: undefined })

/** Keeps on the device what she has chosen and entered for her stay at a meeting. */
export const keepChoice = (choice: Choice) =>
  ownStorage({ isTyped: true })
    .save(nameOf(choice.meetId), choice)
    .catch(() => {})

export const readChoice = (meetId: string) =>
  ownStorage()
    .get<Choice>(nameOf(meetId))
    .catch(() => undefined)

/**
 * The rooms that she has paid for at a meeting, and the one that she was about to book. That one stays
 * until it is among them: a payment may be given up, or end without a result.
 */
export function useRooms(meetId: string) {
  const dispatch = useDispatch()

  async function load() {
    const own = ownStorage()
    const rooms = await dispatch(getMyHotel({ payStatus: PAID, meetId }))
    const choice = await readChoice(meetId)
    if (!choice) return { rooms }
    const isOver = dayjs().isAfter(choice.inDate, 'day')
    if (!isOver && !rooms.some((room) => isSame(room, choice))) {
      return choice.totalPrice === undefined ? { rooms } : { rooms, choice }
    }
    await own.delete(nameOf(meetId)).catch(() => {})
    return { rooms }
  }
  return useRecord<{ rooms: BookedRoom[]; choice?: HotelChoice }>(meetId, load, '订房信息加载失败')
}

const isSame = (room: BookedRoom, { guest, ...choice }: Choice) =>
  room.userName === guest?.userName &&
  (['hotelId', 'roomType', 'inDate', 'outDate'] as const).every(
    (name) => room[name] === choice[name],
  )
