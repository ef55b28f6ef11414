/*
 * Sells the yearly membership and tells users about theirs. A membership is nothing but the date
 * `memberUntil` on the user: `extend` moves it, and `isMember` reads it. Both a paid order and an
 * invitation code lead to `extend`, with 12 months and with 1.
 */
import type {
  getVipInfo,
  getVipOrderInfo,
  getVipTypeDetail,
  getVipTypes,
  getVipWxPayInfo,
  VipType,
} from '@/services/vip'
import { now } from '../clock'
import { appPayment, browserPayment, placeOrder } from '../orders'
import { found, openRoutes, Refusal, type Reply, requireProfile, userRoutes } from '../routes'
import type { User } from '../users'

/**
 * Orders charge `discountMoney`, so a year costs 199. The 299 is only shown.
 */
const year: VipType = { vipType: 'YEAR', money: 299, hasDiscount: 'Y', discountMoney: 199 }
const vipTypes = [year]

/**
 * Compares whole days: on the date of `memberUntil` itself, the user is no longer a member.
 * Without a date she is not one either.
 */
export const isMember = ({ memberUntil }: User) => Boolean(memberUntil?.isAfter(now(), 'day'))

/** The users who have redeemed an invitation code. Everybody may redeem only one. */
const redeemers = new WeakSet<User>()

function extend(user: User, months: number) {
  // A current member keeps her remaining days: an end on 10 March plus 1 month becomes 10 April.
  // Otherwise the months run from now.
  user.memberUntil = (isMember(user) ? user.memberUntil : now())?.add(months, 'month')
}

const forAll = openRoutes({
  'POST /vipType/getVipType': ({ body }): Reply<typeof getVipTypeDetail> =>
    found(vipTypes.find(({ vipType }) => vipType === body.vipType)),
})

const forUsers = userRoutes({
  'GET /vipCenter/vipInfo': ({ user }): Reply<typeof getVipInfo> => {
    requireProfile(user)
    const { vipType, hasDiscount, discountMoney, money } = year
    return {
      vipInfo: {
        vipType,
        vipName: '年度会员',
        hasDiscount,
        discountMoney,
        yearMoney: money,
        vipStatus: isMember(user) ? 'Y' : 'N',
        endDate: user.memberUntil?.format('YYYY/MM/DD'),
      },
    }
  },

  'POST /vipType/getAllVipType': (): Reply<typeof getVipTypes> => vipTypes,

  'POST /vipPay/addVipPay': ({ user }): Reply<typeof getVipOrderInfo> => {
    const goods = { orderName: '年度会员', amount: year.discountMoney }
    // The extension is handed over as a callback, so placing the order does not itself call
    // `extend` here.
    return placeOrder(user, { ...goods, orderList: 'memberOrder' }, () => extend(user, 12))
  },

  'GET /vipPay/h5pay/:docNo': ({ params }): Reply<typeof getVipWxPayInfo> =>
    appPayment(params.docNo),

  'GET /vipPay/pay/:docNo/:openid': ({ params }): Reply<typeof getVipWxPayInfo> =>
    browserPayment(params.docNo),

  'POST /vipCenter/checkInvestCode': ({ user, body }) => {
    // The code is checked first, so a wrong one does not use up the user's only chance.
    if (body.investCode !== 'PELURA2026') throw new Refusal('邀请码无效')
    if (redeemers.has(user)) throw new Refusal('每个账号仅限参与一次')
    redeemers.add(user)
    extend(user, 1)
  },
})

export const vip = [...forAll, ...forUsers]
