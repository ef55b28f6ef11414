import type {
  CoursePackage,
  getActiveList,
  getActiveShare,
  getUnUsePackageCount,
  getVipGroupInfo,
  getVipGroupPayList,
} from '@/services/activity'
import type { PayOrderRequest } from '@/services/payment'
import { placeOrder, refuseSecondOrder } from '../orders'
import { avatar } from '../pictures'
import { found, openRoutes, type Reply, userRoutes } from '../routes'
import { newId, perUser, type User } from '../users'

const CAMPAIGN = '5'

const packages: CoursePackage[] = [
  { id: '10', activeId: CAMPAIGN, courseSum: 5, originalPrice: 399, discountPrice: 199 },
  { id: '11', activeId: CAMPAIGN, courseSum: 12, originalPrice: 899, discountPrice: 399 },
  { id: '12', activeId: CAMPAIGN, courseSum: 6, originalPrice: 1200, discountPrice: 599 },
]

/** The credits for courses that each user has, and her red packet for sharing the campaign. */
const participants = perUser(({ isHeadNurse }) => ({
  // Head nurses have already bought a package.
  credits: isHeadNurse ? 2 : 0,
  share: undefined as { id: string; isDelete: string } | undefined,
}))

/** When the order is paid, the user gets the credits of the package, and the red packet is used up. */
export function orderPackage(user: User, body: PayOrderRequest & { courseFid: string }) {
  const {
    id,
    courseSum = 0,
    discountPrice,
  } = found(packages.find((one) => one.id === body.courseFid))
  const participant = participants(user)
  const share = body.userShareId === participant.share?.id ? participant.share : undefined
  const amount = Number(discountPrice) * (share?.isDelete === 'N' ? 0.9 : 1)
  const courseFid = `package-${id}`
  refuseSecondOrder(user, 'courseOrderInfo', (order) => order.courseFid === courseFid)
  const goods = { courseFid, orderName: `${courseSum}节课程包`, amount: amount.toFixed(2) }
  return placeOrder(user, { ...goods, orderList: 'courseOrder' }, () => {
    participant.credits += courseSum
    if (share) share.isDelete = 'Y'
  })
}

/** Returns whether the user had a credit to spend. */
export function spendCredit(user: User): boolean {
  const participant = participants(user)
  if (!participant.credits) return false
  participant.credits -= 1
  return true
}

export const activity = [
  ...openRoutes({
    'GET /new/course/active/getActiveList': (): Reply<typeof getActiveList> => [
      { id: CAMPAIGN, isShow: 'Y' },
    ],
    'GET /new/course/active/getPackageByActiveId/:id': ({ params }) =>
      packages.filter(({ activeId }) => activeId === params.id),
    'POST /vip/groupon/config/listObjects': (): Reply<typeof getVipGroupPayList> => [
      { id: '700', money: 149 },
    ],
  }),

  ...userRoutes({
    'GET /new/course/active/getUnUsePackageCount': ({ user }): Reply<typeof getUnUsePackageCount> =>
      participants(user).credits,

    'GET /share/getActiveShare/:id': ({ user }): Reply<typeof getActiveShare> =>
      participants(user).share,

    'POST /share/courseActiveShare': ({ user }) => {
      participants(user).share ??= { id: newId(), isDelete: 'N' }
    },

    /** A group of two nurses that waits for a third one. */
    'POST /vip/groupon/info/getObject': (): Reply<typeof getVipGroupInfo> => ({
      grouponJoinList: [
        { grouponId: '81', headimgurl: avatar(2) },
        { grouponId: '81', headimgurl: avatar(4) },
      ],
    }),
  }),
]
