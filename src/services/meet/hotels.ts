/*
 * Turns a meeting's hotel endpoints into request actions, from the hotels on offer to the payment
 * of a booked room. The choice made on the hotel page travels to the booking page through the
 * store, and the `docNo` of the order that the booking yields is what the payment call needs.
 */
import { path } from '@/utils/path'
import { asList } from '../page'
import { existingOrder, type Order, type WxPayParams } from '../payment'
import { request } from '../request'
import { HOTEL_ORDERINFO } from '.'
import type { BookedRoom, HotelBooking, HotelChoice, MeetHotel } from './types'

export const getHotelBaseList = (meetId: string) =>
  request((api) =>
    api.post<MeetHotel[]>('/meetHotel/getHotelBaseList', { data: { meetId } }).then(asList),
  )

/** With `payStatus` 2: the rooms that the user has paid for. */
export const getMyHotel = (data: { payStatus: number; meetId: string }) =>
  request((api) => api.post<BookedRoom[]>('/meetHotel/myHotel', { data }).then(asList))

export const setOrderinfoParams = (choice: HotelChoice) => HOTEL_ORDERINFO({ choice })

/**
 * If the user already has an order for the room, the server refuses and encloses it as
 * `oldOrderInfo`. The catch resolves with that order, so payment can go on.
 */
export const getHotelpay = (data: HotelBooking) =>
  request((api) =>
    api.post<Order>('/meetHotel/addMeetHotelDetail', { data }).catch(existingOrder('oldOrderInfo')),
  )

export const getHotelWxPayInfo = (docNo: string, openid?: string) =>
  request<WxPayParams>((api) => api.get(path`/meetHotel/pay/${docNo}/${openid || 'APP'}`))
