import { ownStorage } from '@/api/ownStorage'
import { useRecord } from '@/hooks/useRecord'
import { getMyHotel } from '@/services/meet/hotels'
import type { BookedRoom, HotelChoice } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { isOver } from './rooms'

const PAID = 2

const storageName = (meetId: string) => `HOTEL_${meetId}`

/** Without a `totalPrice`, the user hasn't finished choosing. */
type Choice = HotelChoice | (Partial<HotelChoice> & { meetId: string; totalPrice?: undefined })

export const saveChoice = (choice: Choice) =>
  ownStorage({ isTyped: true })
    .save(storageName(choice.meetId), choice)
    .catch(() => {})

export const readChoice = (meetId: string) =>
  ownStorage()
    .get<Choice>(storageName(meetId))
    .then((choice) => (choice && isOver(choice) ? undefined : choice))
    .catch(() => undefined)

/**
 * The rooms that the user has paid for at a meeting, and the `choice` that she hasn't paid for yet. The device
 * keeps the choice until the room is paid for, because a payment may fail.
 */
export function useRooms(meetId: string) {
  const dispatch = useDispatch()

  async function load() {
    const own = ownStorage()
    const rooms = await dispatch(getMyHotel({ payStatus: PAID, meetId }))
    const choice = await readChoice(meetId)
    if (!choice) return { rooms }
    if (!rooms.some((room) => isSame(room, choice))) {
      return choice.totalPrice === undefined ? { rooms } : { rooms, choice }
    }
    await own.delete(storageName(meetId)).catch(() => {})
    return { rooms }
  }
  return useRecord<{ rooms: BookedRoom[]; choice?: HotelChoice }>(meetId, load, '订房信息加载失败')
}

const isSame = (room: BookedRoom, { guest, ...choice }: Choice) =>
  room.userName === guest?.userName &&
  (['hotelId', 'roomType', 'inDate', 'outDate'] as const).every(
    (name) => room[name] === choice[name],
  )
