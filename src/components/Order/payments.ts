import { ownStorage } from '@/api/ownStorage'
import type { HotelBooking } from '@/services/meet/types'
import type { WebPayType } from '@/services/payment'
import { dialogs } from '../Modal/dialog'

/** What the user pays for. "MEAL" is a hotel's package for the guests of a meeting. */
type Goods = { type: WebPayType | 'MEAL'; id: string; docNo?: string }

/** `param` is a hotel booking for the meeting `id`. Each guest and each stay is a purchase of its own. */
type Purchase = Goods & { param?: HotelBooking }

/** `id` is empty if the user pays an earlier order for a course or a membership: `docNo` identifies that. */
const idOf = ({ id, docNo = '', param }: Purchase) =>
  param ? [id, param.hotelId, param.inDate, param.outDate, param.userName].join(' ') : id || docNo

type Payment = Goods & {
  time: number
  /** Undefined if the outcome is unknown. */
  isPaid?: boolean
}

const KEY = 'PAYMENTS'

/** Payments are only remembered for a day: by then, the server knows about them. */
const DAY = 24 * 3600_000

const isFor = (goods: Partial<Goods>) => (payment: Payment) =>
  Object.entries(goods).every(([name, value]) => payment[name as keyof Goods] === value)

/** `payOnce` rejects with this if the user may have paid already, and doesn't want to pay again. */
export const SECOND_PAYMENT_DECLINED = { msg: '您取消了支付' }

/** Reads and writes the current user's payments of the last day. */
function openPayments() {
  const storage = ownStorage()
  const read = async () => {
    const payments = await storage.get<Payment[]>(KEY).catch(() => undefined)
    return payments?.filter(({ time }) => Date.now() - time < DAY) ?? []
  }
  return {
    read,
    /** Without an `outcome`, the payment is forgotten. */
    async save({ type, id, docNo }: Goods, outcome?: Pick<Payment, 'isPaid'>) {
      const others = (await read()).filter((payment) => !isFor({ type, id })(payment))
      const current = outcome ? [{ type, id, docNo, time: Date.now(), ...outcome }] : []
      // If the device has no free storage, the user must still be able to pay.
      await storage.save(KEY, [...others, ...current]).catch(() => {})
    },
  }
}

/**
 * Whether the user has paid for `goods` within the last day. The server may not have received the payment
 * yet, and would accept a second one:
 *
 *     if (await hasJustPaid({ type: 'QUESTION', id })) toast.show('支付结果确认中，请稍后再试')
 */
export const hasJustPaid = async (goods: Partial<Goods>) =>
  (await openPayments().read()).some((payment) => payment.isPaid && isFor(goods)(payment))

/**
 * Returns whether the user has paid, or undefined if that is unknown. If she may have made the same purchase
 * within the last day, a dialog asks her first whether she wants to pay again: the server may not have
 * received the earlier payment yet.
 */
export async function payOnce(purchase: Purchase, pay: () => Promise<boolean | undefined>) {
  const { read, save } = openPayments()
  const { type, docNo } = purchase
  const id = idOf(purchase)
  const goods = { type, id, docNo }
  // An order can be paid from several pages, which name its goods differently.
  const isSame = (payment: Payment) =>
    isFor({ type, id })(payment) || (!!docNo && payment.docNo === docNo)
  const payments = (await read()).filter(isSame)
  if (docNo && payments.some((payment) => payment.isPaid && payment.docNo === docNo)) {
    throw { msg: '支付结果确认中，请稍后再试' }
  }
  const last = payments.at(-1)
  if (last && !(await agreesToRepeat(last))) throw SECOND_PAYMENT_DECLINED

  // Stored before the payment, because the phone may close the app during it.
  await save(goods, {})
  let isPaid: boolean | undefined = false
  try {
    isPaid = await pay()
  } finally {
    await save(goods, isPaid === false ? undefined : { isPaid })
  }
  return isPaid
}

const agreesToRepeat = ({ isPaid }: Payment) =>
  dialogs.ask({
    key: 'paid-already',
    type: 'warn',
    title: isPaid ? '您刚刚支付过' : '您可能已经支付过',
    info: isPaid
      ? '支付结果可能还在确认中。继续支付会再次扣款。'
      : '上次支付没有收到结果。请先在微信或支付宝的账单中查看是否已扣款，以免重复支付。',
    okText: '继续支付',
  })
