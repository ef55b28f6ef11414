import type { MeetInfo } from '@/services/meet/types'
import type { PayWay } from '@/services/payment'
import { registrationTypes } from './data/meetForms'
import { phaseOf } from './data/meetings'
import { sampleOrders } from './data/orders'
import { cancelOrder, feeOrderOf, findOrder, isPaid, placeOrder } from './orders'
import { Refusal } from './routes'
import { perUser, type User } from './users'

/**
 * The meetings for which each user has registered, with the id of her registration type, or 0 if the meeting has
 * none. Whether she has paid is in the order for the fee.
 */
export const registrations = perUser(() => {
  const ordered = sampleOrders.flatMap(({ meetId }) => meetId ?? [])
  return new Map(['2', ...ordered].map((meetId) => [meetId, 0]))
})

/** What a meeting costs this user. Students, for example, may pay less. */
export function feeOf(user: User, { id, money }: MeetInfo) {
  const chosen = registrations(user).get(id)
  return registrationTypes[id]?.find((type) => type.id === chosen)?.amount ?? money
}

const voucherStates = {
  0: 'JOIN_OK',
  1: 'JOIN_UPLOAD_VERIFY',
  2: 'JOIN_OK',
  3: 'JOIN_UPLOAD_VERIFY_BACK',
} as const

/** Returns a meeting with the user's registration and fee. */
export function seenBy(user: User | undefined, meeting: MeetInfo): MeetInfo {
  const seen = { ...meeting, meetStatus: phaseOf(meeting) }
  if (!user || !registrations(user).has(meeting.id)) return { ...seen, joinStatus: 'JOIN_NOT' }
  const money = feeOf(user, meeting)
  const order = feeOrderOf(user, meeting.id)
  const payStatus = order && isPaid(order) ? 'JOIN_PAY_OK' : money ? 'JOIN_PAY_WAIT' : undefined
  const joinStatus = voucherStates[order?.verifyStatus ?? 0]
  return {
    ...seen,
    money,
    joinStatus,
    payStatus,
    docNo: order?.docNo,
    errorMsg: order?.verifyReason,
  }
}

/** Returns the user's order for the fee of a meeting. Whoever orders the fee is registered. */
export function orderFee(user: User, meeting: MeetInfo, payWay: PayWay) {
  const { id: meetId, meetName } = meeting
  const known = feeOrderOf(user, meetId)
  if (known && isPaid(known)) throw new Refusal('您已缴费')
  if (known) return Object.assign(known, { payWay })
  if (!registrations(user).has(meetId)) registrations(user).set(meetId, 0)
  const goods = { meetId, meetName, amount: feeOf(user, meeting), payWay, verifyStatus: 0 as const }
  return findOrder(user, placeOrder(user, { ...goods, orderList: 'meetOrder' }).docNo)
}

export function cancelRegistration(user: User, meetId: string) {
  const order = feeOrderOf(user, meetId)
  if (order && isPaid(order)) throw new Refusal('您已缴费，如需取消请联系会务组')
  if (order) cancelOrder(user, order.docNo)
  registrations(user).delete(meetId)
}
