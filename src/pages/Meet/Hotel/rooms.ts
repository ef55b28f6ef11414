import dayjs from 'dayjs'
import type { MeetHotel, RoomType } from '@/services/meet/types'

/** A type of room. `price` is for one night. */
export type Room = {
  roomType: RoomType
  name: string
  desc?: string
  left: number
  price?: number
}

/** The hotel itself names the third type. */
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
      // The server may send an empty text if there is no price.
      const known = String(price ?? '') ? Number(price) : undefined
      return { roomType, name, desc: desc?.trim(), left: Number(left) || 0, price: known }
    })
}

/** Returns why a room can't be booked, or undefined if it can. */
export function obstacleOf({ left, price }: Room): string | undefined {
  if (left <= 0) return '房间已售完'
  return price === undefined ? '该房型暂不可预订' : undefined
}

/** The nights between two days; 0 until both are chosen. */
export const nightsOf = ({ inDate, outDate }: { inDate?: string; outDate?: string }) =>
  inDate && outDate ? Math.max(dayjs(outDate).diff(inDate, 'day'), 0) : 0

/** Whether it is too late for a stay: the user may come back days after she has chosen it. */
export const isOver = ({ inDate, outDate }: { inDate?: string; outDate?: string }) =>
  dayjs().isAfter(inDate ?? outDate, 'day')

export const STAY_OVER = '入住日期已过，请重新选择'

export function isBookable({ openDate, endDate }: MeetHotel): boolean {
  const now = dayjs()
  return (
    !!openDate &&
    !!endDate &&
    now.isAfter(dayjs(openDate).startOf('day')) &&
    now.isBefore(dayjs(endDate).endOf('day'))
  )
}
