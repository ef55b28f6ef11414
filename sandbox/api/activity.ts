import type {
  CoursePackage,
  getActiveList,
  getActiveShare,
  getUnUsePackageCount,
  getVipGroupInfo,
  getVipGroupPayList,
} from '@/services/activity'
import type { PayOrderRequest } from '@/services/payment'
import { answers, found, openAnswers, type Reply } from '../answers'
import { placeOrder, refuseSecond } from '../orders'
import { avatar } from '../pictures'
import { newId, perUser, type User } from '../users'

const CAMPAIGN = '5'

const packages: CoursePackage[] = [
  { id: '10', activeId: CAMPAIGN, courseSum: 5, originalPrice: 399, discountPrice: 199 },
  { id: '11', activeId: CAMPAIGN, courseSum: 12, originalPrice: 899, discountPrice: 399 },
  { id: '12', activeId: CAMPAIGN, courseSum: 6, originalPrice: 1200, discountPrice: 599 },
]

/** What each user has in the campaign: courses still to choose, and what she got for sharing it. */
const visitors = perUser(({ isHeadNurse }) => ({
  // The head nurses have bought a package before.
  credits: isHeadNurse ? 2 : 0,
  share: undefined as { id: string; isDelete: string } | undefined,
}))

/** A paid order brings its courses, and spends the red packet. */
export function orderPackage(user: User, body: PayOrderRequest & { courseFid: string }) {
  const {
    id,
    courseSum = 0,
    discountPrice,
  } = found(packages.find((one) => one.id === body.courseFid))
  const visitor = visitors(user)
  const share = body.userShareId === visitor.share?.id ? visitor.share : undefined
  const amount = Number(discountPrice) * (share?.isDelete === 'N' ? 0.9 : 1)
  const courseFid = `package-${id}`
  refuseSecond(user, 'courseOrderInfo', (order) => order.courseFid === courseFid)
  const goods = { courseFid, orderName: `${courseSum}节课程包`, amount: amount.toFixed(2) }
  return placeOrder(user, { ...goods, orderList: 'courseOrder' }, () => {
    visitor.credits += courseSum
    if (share) share.isDelete = 'Y'
  })
}

/** Takes one of the courses that are paid for. */
export function spendCredit(user: User): boolean {
  const visitor = visitors(user)
  if (!visitor.credits) return false
  visitor.credits -= 1
  return true
}

export const activity = [
  ...openAnswers({
    'GET /new/course/active/getActiveList': (): Reply<typeof getActiveList> => [
      { id: CAMPAIGN, isShow: 'Y' },
    ],
    'GET /new/course/active/getPackageByActiveId/:id': ({ params }) =>
      packages.filter(({ activeId }) => activeId === params.id),
    'POST /vip/groupon/config/listObjects': (): Reply<typeof getVipGroupPayList> => [
      { id: '700', money: 149 },
    ],
  }),

  ...answers({
    'GET /new/course/active/getUnUsePackageCount': ({ user }): Reply<typeof getUnUsePackageCount> =>
      visitors(user).credits,

    'GET /share/getActiveShare/:id': ({ user }): Reply<typeof getActiveShare> =>
      visitors(user).share,

    'POST /share/courseActiveShare': ({ user }) => {
      visitors(user).share ??= { id: newId(), isDelete: 'N' }
    },

    /** Two nurses wait for a third one. */
    'POST /vip/groupon/info/getObject': (): Reply<typeof getVipGroupInfo> => ({
      grouponJoinList: [
        { grouponId: '81', headimgurl: avatar(2) },
        { grouponId: '81', headimgurl: avatar(4) },
      ],
    }),
  }),
]
