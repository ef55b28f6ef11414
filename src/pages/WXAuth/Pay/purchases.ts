import { agreeToPay, agreeToPayHotel } from '@/components/Order/agreeToPay'
import { Storage } from '@/platform/storage'
import type { Routes } from '@/routes/rootNavigation'
import type { WXAuthScreens } from '@/routes/routes'
import { getCourseOrderInfo, getCourseWxPayInfo } from '@/services/course/purchase'
import { insertQuestionTagPrice } from '@/services/exam/banks'
import { getHotelpay, getHotelWxPayInfo } from '@/services/meet/hotels'
import { getPayInfo } from '@/services/order/orders'
import type { Order, WebPayType, WxPayParams } from '@/services/payment'
import type { Dispatch, RequestAction } from '@/services/request'
import { getVipOrderInfo, getVipWxPayInfo } from '@/services/vip'

type Params = WXAuthScreens['Pay']

type Purchase = {
  order: (params: Params, dispatch: Dispatch) => Promise<Order>
  getPayInfo: (docNo: string, openid: string) => RequestAction<WxPayParams>
  /** What she is told after the payment. */
  success: string
  /** What opens then; nothing where the page before does. */
  next: (params: Params) => Routes | undefined
}

/** Meetings and webcasts are ordered on pages of their own. */
const ordered = async ({ docNo = '' }: Params) => ({ docNo })

/** Whoever buys on the way from a promoter's link names him. */
const newOrder = async () => ({
  payWay: 'tenPay' as const,
  environment: 'WX_HTML' as const,
  identifyRandomStr: await Storage.getText('COURSE_SHARE'),
})

/** An earlier order goes on as if it were new, unless it costs something else. */
const agreeToPrice = (order: Order, { price }: Params) =>
  price === undefined ? order : agreeToPay(order, price)

const home = (screen: 'Home' | 'Meeting' | 'Lesson') =>
  ({ name: 'Home', params: { screen } }) as const

const questionBanks: Routes = [
  home('Home'),
  { name: 'Exam', params: { screen: 'Mine' } },
  { name: 'Exam', params: { screen: 'MineQuestion' } },
]

const purchases: { [type in WebPayType | 'DEPOSIT']: Purchase } = {
  MEETING: {
    order: ordered,
    getPayInfo,
    success: '您已完成支付，查看会议',
    next: ({ id }) => [
      home('Meeting'),
      { name: 'Meet', params: { screen: 'MeetDetail', params: { id } } },
    ],
  },
  DEPOSIT: {
    order: ordered,
    getPayInfo,
    success: '您已完成支付',
    next: () => [home('Home'), { name: 'PlatformService' }],
  },
  WEBCAST: {
    order: ordered,
    getPayInfo,
    success: '您已完成支付，去看直播',
    next: ({ id }) => [
      home('Home'),
      { name: 'Webcast', params: { screen: 'WebcastDetail', params: { liveId: id } } },
    ],
  },
  COURSE: {
    order: async (params, dispatch) =>
      agreeToPrice(
        await dispatch(getCourseOrderInfo({ courseFid: params.id, ...(await newOrder()) })),
        params,
      ),
    getPayInfo: getCourseWxPayInfo,
    success: '您已完成支付，查看课程',
    next: ({ id, meetId, courseTaskId, internshipTaskId }) => [
      home('Lesson'),
      {
        name: 'Course',
        params: { screen: 'CourseDetail', params: { id, meetId, courseTaskId, internshipTaskId } },
      },
    ],
  },
  QUESTION: {
    order: async (params, dispatch) =>
      agreeToPrice(
        await dispatch(insertQuestionTagPrice({ courseFid: params.id, ...(await newOrder()) })),
        params,
      ),
    getPayInfo: getCourseWxPayInfo,
    success: '您已完成支付',
    next: () => questionBanks,
  },
  VIP: {
    order: async ({ id }, dispatch) =>
      dispatch(getVipOrderInfo({ vipType: id, ...(await newOrder()) })),
    getPayInfo: getVipWxPayInfo,
    success: '您已完成支付',
    next: ({ fromPage }) => (fromPage === 'QUESTION' ? questionBanks : undefined),
  },
  HOTEL: {
    async order({ param }, dispatch) {
      if (!param) throw { msg: '缺少预订信息，请重新预订' }
      return agreeToPayHotel(await dispatch(getHotelpay(param)))
    },
    getPayInfo: getHotelWxPayInfo,
    success: '您已完成支付',
    next: ({ id }) => [
      home('Meeting'),
      { name: 'Meet', params: { screen: 'Accommodation', params: { id } } },
    ],
  },
}

/** How a purchase is ordered and paid, and where it ends. */
export const purchaseOf = ({ type, id }: Params) =>
  // The deposit of home care is paid like a meeting, and is none.
  purchases[id === 'PACKAGE' ? 'DEPOSIT' : type]
