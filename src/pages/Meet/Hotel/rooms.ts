import dayjs from 'dayjs'
import type { MeetHotel, RoomType } from '@/services/meet/types'

/** A kind of room in a hotel; `price` is that of a night. */
export type Room = {
  roomType: RoomType
  name: string
  desc?: string
  left: number
  price?: number
}

/** The name of the third kind is the hotel's own. */
export const roomName = (type: RoomType, hotel?: MeetHotel) =>
  ({ S: '单间', D: '标间', O: hotel?.otherName || '其他房' })[type]

export function roomsOf(hotel: MeetHotel): Room[] {
  const kinds = [
    ['S', hotel.singleNum, hotel.singleDesc, hotel.sleftNum, hotel.singlePrice],
    ['D', hotel.doubleNum, hotel.doubleDesc, hotel.dleftNum, hotel.doublePrice],
    ['O', hotel.otherNum, hotel.otherDesc, hotel.oleftNum, hotel.otherPrice],
  ] as const
  return kinds
    .filter(([, offered]) => Number(offered) > 0)
    .map(([roomType, , desc, left, price]) => {
      const name = roomName(roomType, hotel)
      // An empty text names no price.
      const known = String(price ?? '') ? Number(price) : undefined
      return { roomType, name, desc: desc?.trim(), left: Number(left) || 0, price: known }
    })
}

/** Why a room can't be booked; nothing where it can. */
export function obstacleOf({ left, price }: Room): string | undefined {
  if (left <= 0) return '房间已售完'
  return price === undefined ? '该房型暂不可预订' : undefined
}

/** The nights between two days; 0 until both are chosen. */
export const nightsOf = ({ inDate, outDate }: { inDate?: string; outDate?: string }) =>
  inDate && outDate ? Math.max(dayjs(outDate).diff(inDate, 'day'), 0) : 0

/** Rooms are booked through the whole of the last day. */
export function isBookable({ openDate, endDate }: MeetHotel): boolean {
  const now = dayjs()
  return (
    !!openDate &&
    !!endDate &&
    now.isAfter(dayjs(openDate).startOf('day')) &&
    now.isBefore(dayjs(endDate).endOf('day'))
  )
}
