import { ownStorage } from '@/api/ownStorage'
import type { HotelBooking } from '@/services/meet/types'
import type { WebPayType } from '@/services/payment'
import { dialogs } from '../Modal/dialog'

/** What a payment is for, as `useWxPay` was told; "MEAL": the package of a hotel. */
type Goods = { type: WebPayType | 'MEAL'; id: string; docNo?: string }

/** Each stay of a guest is paid for, and not the meeting that `id` names. */
type Purchase = Goods & { param?: HotelBooking }

const idOf = ({ id, param }: Purchase) =>
  param ? [id, param.hotelId, param.inDate, param.outDate, param.userName].join(' ') : id

type Payment = Goods & {
  time: number
  /** Not there: nobody knows what became of it. */
  isPaid?: boolean
}

const KEY = 'PAYMENTS'

/** No payment takes longer to arrive. */
const DAY = 24 * 3600_000

const isOf = (goods: Partial<Goods>) => (payment: Payment) =>
  Object.entries(goods).every(([name, value]) => payment[name as keyof Goods] === value)

/** What `payOnce` rejects with where she has paid enough. */
export const NOT_AGAIN = { msg: '您取消了支付' }

/** The payments of the last day for whoever pays now. */
function openPayments() {
  const own = ownStorage()
  const read = async () => {
    const kept = await own.get<Payment[]>(KEY).catch(() => undefined)
    return kept?.filter(({ time }) => Date.now() - time < DAY) ?? []
  }
  return {
    read,
    /** Puts what is known of a payment in the place of what was known before. */
    async note({ type, id, docNo }: Goods, outcome?: Pick<Payment, 'isPaid'>) {
      const others = (await read()).filter((payment) => !isOf({ type, id })(payment))
      const news = outcome ? [{ type, id, docNo, time: Date.now(), ...outcome }] : []
      // A full store is no reason to refuse her money.
      await own.save(KEY, [...others, ...news]).catch(() => {})
    },
  }
}

/**
 * Whether WeChat has taken her money for this lately. Until the platform hears of it, it says that
 * nothing is paid, and she would pay again:
 *
 *     if (await hasJustPaid({ type: 'QUESTION', id })) toast.show('支付结果确认中，请稍后再试')
 */
export const hasJustPaid = async (goods: Partial<Goods>) =>
  (await openPayments().read()).some((payment) => payment.isPaid && isOf(goods)(payment))

/**
 * Lets her pay, and answers whether she has; nothing where nobody knows. She is asked before she pays
 * for the same again: what the platform says may be older than her payment, and the phone may have closed
 * the app behind the one that took the money.
 */
export async function payOnce(purchase: Purchase, pay: () => Promise<boolean | undefined>) {
  const { read, note } = openPayments()
  const { type, docNo } = purchase
  const id = idOf(purchase)
  const goods = { type, id, docNo }
  const last = (await read()).find(isOf({ type, id }))
  if (last?.isPaid && docNo && last.docNo === docNo) throw { msg: '支付结果确认中，请稍后再试' }
  if (last && !(await agreesToRepeat(last))) throw NOT_AGAIN

  await note(goods, {})
  let isPaid: boolean | undefined = false
  try {
    isPaid = await pay()
  } finally {
    await note(goods, isPaid === false ? undefined : { isPaid })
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
