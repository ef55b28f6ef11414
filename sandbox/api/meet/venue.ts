/*
 * Serves what belongs to the venue of a meeting: hotels, experts, photos and signing in on the
 * spot. A hotel booking passes through requireRoom, which checks the stay and works out the
 * amount, then refuseSecondOrder, then placeOrder with a callback that takes the room. The numbers
 * of free rooms live in the shared hotels, so a booking by one user affects all others, while
 * bookings are kept per user. Expert and photo routes just filter fixed data.
 */
import type {
  getExpertDetail,
  getExpertPreside,
  getExpertSchedule,
  getMeetExpertList,
} from '@/services/meet/experts'
import type {
  getHotelBaseList,
  getHotelpay,
  getHotelWxPayInfo,
  getMyHotel,
} from '@/services/meet/hotels'
import type {
  getDetailInfoByInfoId,
  getMeetPhotoInfo,
  getMeetPhotoList,
  getTagsByDetailInfoId,
} from '@/services/meet/photos'
import type { meetSignIn } from '@/services/meet/registration'
import type { BookedRoom, MeetHotel, RoomType } from '@/services/meet/types'
import { experts, halls, hotels, introductionOf, photos, tasksOf } from '../../data/meetVenue'
import { appPayment, browserPayment, placeOrder, refuseSecondOrder } from '../../orders'
import { cover } from '../../pictures'
import { found, openRoutes, page, Refusal, type Reply, userRoutes } from '../../routes'
import { perUser } from '../../users'

/**
 * The payStatus with which the client asks for its bookings; for any other value myHotel returns
 * an empty list.
 */
const PAID = 2
const ALL = '全部'
const NEWEST_FIRST = '2'

const bookings = perUser<(BookedRoom & { meetId: string })[]>(() => [])

/**
 * Maps a room type to the field that counts its free rooms, as price does for the rate: 'S' leads
 * to sleftNum and singlePrice. The const assertion keeps the exact names, so that the compiler
 * accepts them as keys of a hotel.
 */
const left = { S: 'sleftNum', D: 'dleftNum', O: 'oleftNum' } as const
const price = { S: 'singlePrice', D: 'doublePrice', O: 'otherPrice' } as const

/**
 * Returns the room type and the amount for the whole stay, or throws a Refusal. It reserves
 * nothing.
 */
function requireRoom(hotel: MeetHotel, { roomType, inDate, outDate }: Record<string, string>) {
  const type = roomType as RoomType
  // A roomType other than S, D or O has no field in left, so it ends here as well.
  if (!hotel[left[type]]) throw new Refusal('房间已售完')
  // Dates are compared as text, which needs the form YYYY-MM-DD. Equal dates fail, so a stay lasts
  // at least one night.
  const isOpen = inDate && outDate && inDate < outDate
  if (!isOpen || inDate < (hotel.inDate ?? '') || outDate > (hotel.outDate ?? '')) {
    throw new Refusal('不在可入住时间内')
  }
  // Divides by the milliseconds of a day. From 2026-05-12 to 2026-05-14 makes 2 nights, at a rate
  // of 300 thus 600. Dates without a time are parsed as UTC, so a clock change can't produce a
  // fraction.
  const nights = (Date.parse(outDate) - Date.parse(inDate)) / 86_400_000
  return { type, amount: Number(hotel[price[type]]) * nights }
}

const forAll = openRoutes({
  'POST /meetHotel/getHotelBaseList': (): Reply<typeof getHotelBaseList> => hotels,

  'POST /meetExpertInfo/list': ({ body }): Reply<typeof getMeetExpertList> => {
    const { param = '', startTime = ALL } = body
    const list = experts.filter(({ expertName, venueDate = '' }) => {
      // Turns '2026-05-12 08:30' into '05月12日', with leading zeros, which startTime must match
      // exactly. An expert without a venueDate appears just under '全部'.
      const [, month, day] = venueDate.slice(0, 10).split('-')
      return expertName.includes(param) && [ALL, `${month}月${day}日`].includes(startTime)
    })
    return { list }
  },
  'POST /meetExpertInfo/getObject': ({ body }): Reply<typeof getExpertDetail> =>
    found(introductionOf(body.expertId)),
  'POST /meetExpertInfo/unitInfo': ({ body }): Reply<typeof getExpertPreside> =>
    tasksOf(body.expertId, 'Y').slice(0, 1),
  'POST /meetExpertSchedule/getScheduleList': ({ body }): Reply<typeof getExpertSchedule> =>
    tasksOf(body.expertId, 'N'),

  'GET /live/queryLiveInfo/:id': (): Reply<typeof getMeetPhotoInfo> => ({
    mainKv: cover('people', 2),
    liveName: '云州护理学会年会照片直播',
    sponsor: '云州市护理学会',
    startDate: '2026-05-12 08:30',
    endDate: '2026-05-14 17:00',
  }),
  'GET /live/getDetailInfoByInfoId/:id': (): Reply<typeof getDetailInfoByInfoId> => [
    { detailInfoId: 'first', startTime: '05-12 08:30', endTime: '05-12 17:00' },
    { detailInfoId: 'second', startTime: '05-13 08:30', endTime: '05-13 17:00' },
  ],
  'GET /live/getTagsByDetailInfoId/:id': ({ params }): Reply<typeof getTagsByDetailInfoId> =>
    params.id === 'first' ? halls : halls.slice(0, 1),
  'POST /live/queryLiveImage': ({ body }): Reply<typeof getMeetPhotoList> => {
    const { detailInfoId, imageTag, orderBy } = body
    // Any range but 'first' gets the first 12 photos.
    const ofRange = detailInfoId === 'first' ? photos : photos.slice(0, 12)
    const shown = ofRange.filter(({ hall }) => [ALL, hall].includes(imageTag))
    // Reversing yields the newest first as long as photos runs from the oldest to the newest. It
    // must happen before page, or each page would be reversed on its own.
    return page(orderBy === NEWEST_FIRST ? shown.toReversed() : shown, body)
  },
  'POST /live/getImageInfoDetailOfFace': ({ body }): Reply<typeof getMeetPhotoList> =>
    page(photos.slice(0, 7), body),

  'POST /meetSign/addSignByHand': ({ body }): Reply<typeof meetSignIn> => {
    // One phone number can sign in once per meeting, but again at another meeting. A repeated
    // attempt gets a normal reply with ok false, not a Refusal.
    const attendee = `${body.meetId} ${body.cellPhone}`
    if (attendees.has(attendee)) return { ok: false, msg: '您已签到，请勿重复签到' }
    attendees.add(attendee)
    return { ok: true, msg: `${body.userName}，签到成功` }
  },
})

/** The visitors who have confirmed that they attend a meeting, as "meetId cellPhone". */
const attendees = new Set<string>()

const forUsers = userRoutes({
  'POST /meetHotel/myHotel': ({ user, body }): Reply<typeof getMyHotel> =>
    body.payStatus === PAID ? bookings(user).filter(({ meetId }) => meetId === body.meetId) : [],

  'POST /meetHotel/addMeetHotelDetail': ({ user, body }): Reply<typeof getHotelpay> => {
    const hotel = found(hotels.find(({ id }) => id === body.hotelId))
    const { type, amount } = requireRoom(hotel, body)
    // Identifies the booking in the check below, which compares names alone: a second stay in the
    // same hotel matches even with other dates.
    const orderName = `${hotel.hotelName}住宿`
    refuseSecondOrder(user, 'oldOrderInfo', (order) => order.orderName === orderName)
    // The computed orderName and amount follow the body and thus override what the client sent
    // under these names. The callback lowers the count, say from 5 to 4, and files the body with
    // its meetId, by which myHotel filters.
    return placeOrder(user, { ...body, orderName, amount }, () => {
      hotel[left[type]] = Number(hotel[left[type]]) - 1
      bookings(user).push(body)
    })
  },

  'GET /meetHotel/pay/:docNo/:openid': ({
    params: { docNo, openid },
  }): Reply<typeof getHotelWxPayInfo> =>
    openid === 'APP' ? appPayment(docNo) : browserPayment(docNo),
})

export const venue = [...forAll, ...forUsers]
