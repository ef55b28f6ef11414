/*
 * Serves nurses who care for patients at home: certification, care orders, income and promotion.
 * Nearly everything reads or changes the one record that nurseOf returns for a user, so the groups
 * of routes affect each other: completed orders count as visits and appear in the income list, and
 * withdrawals add to settled. An order moves from WAIT through CONFIRM and ARRIVE to COMPLETE, or
 * to REJECT before it is completed, and requireState guards these steps.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type {
  getNurseCertificationInfo,
  getNurseList,
  getServiceColumnList,
} from '@/services/plus/certification'
import type { getBadgeCount, getNurseOrder } from '@/services/plus/counts'
import type {
  getActivityEarnings,
  getActivityRewardList,
  getEarnings,
  getIncomeRecord,
  getWithdrawalDetail,
  getWithdrawalRecord,
} from '@/services/plus/income'
import type {
  getNurseOrderList,
  getNurseWaitStartList,
  getOrderDetail,
  getPatientRecordList,
  getProductList,
  getTrtcAuth,
} from '@/services/plus/orders'
import type {
  getDepositPayStatus,
  getPromotionSummary,
  packagePay,
} from '@/services/plus/promotion'
import type { CareOrder, ServiceStatus } from '@/services/plus/types'
import type { getHospitalRedPacket } from '@/services/user'
import {
  arrive,
  findCareOrder,
  nurseOf,
  requireState,
  sumOf,
  unpaidRewards,
  unsettled,
} from '../care'
import { now } from '../clock'
import { serviceColumns } from '../data/careOrders'
import { people } from '../data/people'
import { placeOrder } from '../orders'
import { found, page, Refusal, type Reply, userRoutes } from '../routes'
import { newId, type User } from '../users'

/**
 * Takes the sandbox clock, so that stored times agree with the other dates computed from now.
 */
const time = () => now().format('YYYY-MM-DD HH:mm:ss')

const count = (orders: CareOrder[], status: ServiceStatus) =>
  orders.filter(({ serviceStatus }) => serviceStatus === status).length

/** About a kilometre, in degrees. A nurse who is farther away hasn't arrived at the patient's home. */
const NEAR = 0.01
/**
 * Treats degrees as a flat plane. If each coordinate is off by 0.006, the distance is about 0.0085
 * and the nurse is near; at 0.008 each it is about 0.0113 and she isn't. Undefined coordinates
 * give NaN, which is never below NEAR.
 */
const isNear = (order: CareOrder, place: Pick<CareOrder, 'latitude' | 'longitude'>) =>
  Math.hypot(
    Number(place.latitude) - Number(order.latitude),
    Number(place.longitude) - Number(order.longitude),
  ) < NEAR

/**
 * Some fields are left empty at fixed intervals: the name in the 1st, 5th and 9th rating and so
 * on, the special score in every third and the text in every fifth.
 */
const ratings = people.slice(7, 27).map(({ info }, i) => ({
  id: `${i + 1}`,
  patientName: i % 4 ? `${info.userName?.[0]}女士` : '',
  serviceScore: 5,
  specialScore: i % 3 ? 5 : '',
  contentScore: 4,
  serviceDesc: i % 5 ? '护士很细心，操作熟练。' : '',
}))

/**
 * Gives the ids '1' to '3'. The same list answers getRoleHospUsers and resolves the hospital of a
 * certification.
 */
const stations = ['云州居家护理中心', '云州市第一人民医院', '云州市中医医院'].map(
  (userName, i) => ({
    userName,
    hospitalId: `${i + 1}`,
  }),
)

const certification = userRoutes({
  'GET /nurseDetail/getNurseCertificationInfo': ({
    user,
  }): Reply<typeof getNurseCertificationInfo> => nurseOf(user).info,

  'POST /nurseCert/certification': ({ user, body }) => {
    const nurse = nurseOf(user)
    // A pending application blocks another one; after a decision the nurse can apply again.
    if (nurse.info.nurseVerifyStatus === 'W') throw new Refusal('您的认证正在审核中')
    // An unknown hospital isn't refused, it just leaves hospitalName undefined.
    const station = stations.find(({ hospitalId }) => hospitalId === body.hospital)
    // The last object wins over the body, so an application can't bring its own id or status.
    Object.assign(nurse.info, body, {
      id: String(user.info.id),
      hospitalName: station?.userName,
      nurseVerifyStatus: 'W',
    })
    // The decision is due one hour after the application, measured by the sandbox clock.
    nurse.decidedAt = now().add(1, 'hour')
  },

  'POST /nurseDetail/nurseUpdate': ({ user, body }) => {
    const { info } = nurseOf(user)
    // The first condition matters for a nurse without an id: a missing id in the request would
    // equal the missing one in info. The ids are compared strictly, and certification stores them
    // as text.
    if (!body.id || body.id !== info.id) throw new Refusal('护士信息不存在')
    Object.assign(info, body)
  },

  'POST /serviceColumn/serviceColumnList': ({ body }): Reply<typeof getServiceColumnList> =>
    page(serviceColumns, body),

  'POST /role/getRoleHospUsers': ({ body }) => page(stations, body, 'userName'),

  'POST /nurseDetail/getNurseList': ({ body }): Reply<typeof getNurseList> => page(ratings, body),
})

const orders = userRoutes({
  'GET /nurseOrder/getStatisticsList': ({ user }): Reply<typeof getBadgeCount> => {
    const { orders } = nurseOf(user)
    const states = ['WAIT', 'CONFIRM', 'ARRIVE', 'COMPLETE', 'REJECT', 'CANCEL'] as const
    // Completed orders without a rating are counted twice, under COMPLETE and under evaluate: of 3
    // completed orders with 1 rated, COMPLETE is 3 and evaluate 2.
    const unrated = orders.filter((one) => one.serviceStatus === 'COMPLETE' && !one.rating)
    return {
      statusCounts: {
        ...Object.fromEntries(states.map((status) => [status, count(orders, status)])),
        evaluate: unrated.length,
        notification: 1,
      },
    }
  },

  'GET /nurseDetail/getNurseOrder': ({ user }): Reply<typeof getNurseOrder> => {
    const orderCount = count(nurseOf(user).orders, 'COMPLETE')
    // The score is fixed and appears with the first completed order.
    return { orderCount, score: orderCount ? 4.8 : 0 }
  },

  'POST /nurseOrder/getNurseOrderList': ({ user, body }): Reply<typeof getNurseOrderList> => {
    const { orders } = nurseOf(user)
    const status = body.serviceStatus
    // Without a status, all orders remain.
    const ofState = orders.filter(({ serviceStatus }) => !status || serviceStatus === status)
    return page(ofState, body, 'patientName')
  },

  'POST /nurseOrder/getNurseWaitStartList': ({ user, body }): Reply<typeof getNurseWaitStartList> =>
    page(
      nurseOf(user).orders.filter(({ serviceStatus }) => serviceStatus === 'WAIT'),
      body,
    ).list,

  'GET /nurseOrder/getOrderDetail/:id': ({ user, params }): Reply<typeof getOrderDetail> =>
    findCareOrder(user, params.id),

  'POST /nurseOrder/changeOrderStatus': ({ user, body }) => {
    // Each branch checks the state from which its step may start, and the new status is assigned
    // after the branches. A request refused in between therefore leaves the status as it was.
    const order = findCareOrder(user, body.id)
    if (body.serviceStatus === 'CONFIRM') {
      requireState(order, 'WAIT')
      // The phone number of the patient is filled in when the nurse accepts the order.
      order.patientPhone = '13800009999'
    } else if (body.serviceStatus === 'ARRIVE') {
      requireState(order, 'CONFIRM')
      // Forcing an arrival takes both isArrive 'N' and a value in forcedArrival; the distance then
      // no longer matters.
      const isForced = body.isArrive === 'N' && body.forcedArrival
      if (!isForced && !isNear(order, body)) {
        // Passes 1 where the refusal below passes 2, so that the two cases can be told apart. The
        // message asks whether to force the arrival, which is then a second request.
        throw new Refusal('您当前位置距离服务地点较远，是否强制到达？', 1)
      }
      arrive(order)
    } else {
      requireState(order, 'ARRIVE')
      // Either a serviceResult or a passed assessment is enough to complete the order. With
      // pmhVerifyStatus 'N' and no result it is refused; with a result it goes through.
      if (!body.serviceResult && order.pmhVerifyStatus !== 'Y') {
        throw new Refusal('患者评估未通过，不能完成服务', 2)
      }
      order.serviceResult = body.serviceResult
    }
    order.serviceStatus = body.serviceStatus
  },

  'POST /nurseOrder/rejectOrder': ({ user, body }) => {
    const order = findCareOrder(user, body.id)
    // Possible at each stage before completion, even after the arrival. The status that is
    // replaced isn't kept.
    requireState(order, 'WAIT', 'CONFIRM', 'ARRIVE')
    order.serviceStatus = 'REJECT'
  },

  'POST /nurseOrder/pmhVerify': ({ user, body }) => {
    const order = findCareOrder(user, body.id)
    // The assessment takes place between arrival and completion. A verifyStatus of 'Y' stored here
    // lets changeOrderStatus complete the order without a serviceResult.
    requireState(order, 'ARRIVE')
    order.pmhVerifyStatus = body.verifyStatus
    order.pmhAssessmentReport = body.pmhAssessmentReport
  },

  'POST /nurseOrder/updateOrderDetail': ({ user, body }) => {
    Object.assign(findCareOrder(user, body.id), body)
  },

  'POST /nurseOrder/getOrderDetailList': ({ user, body }): Reply<typeof getPatientRecordList> => {
    const visits = nurseOf(user).orders.filter(({ serviceStatus }) => serviceStatus === 'COMPLETE')
    // The first visit keeps its own serviceType, because spreading the index 0 adds nothing. All
    // later ones become type 'B' with a hospital.
    const rows = visits.map(({ id = '', serviceName, ...visit }, i) => ({
      ...visit,
      id,
      serviceTitle: serviceName,
      serverNurseUserName: user.info.userName,
      ...(i && { serviceType: 'B', attendHospitalName: '云州市第一人民医院' }),
    }))
    return page(rows, body)
  },

  'POST /customer/product/list': ({ body }): Reply<typeof getProductList> =>
    body.ids.split(',').map((id: string, i: number) => ({
      id,
      productName: i ? '医用敷贴' : '无菌换药包',
      quantity: i + 1,
    })),

  'POST /nurseOrder/realtimeAudio/trtcAuth': ({ user }): Reply<typeof getTrtcAuth> => ({
    sdkAppId: 1400000001,
    userId: user.info.userId,
    userSig: 'SAMPLE',
  }),

  'POST /careServiceOrder/createCareServiceOrder': ({ user, body }) => {
    // Checks merely that the related order is one of the nurse's; no new order is stored.
    found(nurseOf(user).orders.find(({ orderDocNo }) => orderDocNo === body.relatedOrderDocNo))
  },
})

/**
 * Visits and activity rewards are two separate sums. Each has its own route for the total and its
 * own route for the withdrawal, which takes everything that is open at once.
 */
const income = userRoutes({
  'POST /nurseOrder/getEarnings': ({ user }): Reply<typeof getEarnings> => ({
    totalEarnings: sumOf(unsettled(nurseOf(user)).map(({ orderEarnings }) => orderEarnings)),
  }),

  'POST /activity/common/settle/getEarnings': ({ user }): Reply<typeof getActivityEarnings> => ({
    totalEarnings: sumOf(unpaidRewards(nurseOf(user)).map(({ money }) => money)),
  }),

  'POST /nurseOrder/getEarningsList': ({ user, body }): Reply<typeof getIncomeRecord> => {
    const done = nurseOf(user).orders.filter(({ serviceStatus }) => serviceStatus === 'COMPLETE')
    return page(
      done.map((order) => ({ ...order, id: order.id ?? '' })),
      body,
      'serviceName',
    )
  },

  'POST /customerSettlement/queryList': ({ user, body }): Reply<typeof getWithdrawalRecord> =>
    page(nurseOf(user).settlements, body, 'serialNumber'),

  'POST /customerSettlement/queryDetail': ({ user, body }): Reply<typeof getWithdrawalDetail> =>
    found(nurseOf(user).settlements.find(({ id }) => id === body.id)),

  'POST /activity/common/join/list': ({ user, body }): Reply<typeof getActivityRewardList> =>
    page(nurseOf(user).rewards, body, 'activityName'),

  'POST /customerSettlement/insert': ({ user }) => {
    const nurse = nurseOf(user)
    const visits = unsettled(nurse)
    // Without this check, a withdrawal with no visits behind it would be recorded.
    if (!visits.length) throw new Refusal('暂无可提现收益')
    const estimatedIncome = sumOf(visits.map(({ orderEarnings }) => orderEarnings))
    // The bank card is stored as JSON text. Without one, both fields stay undefined. Parsing comes
    // before any change, so text that can't be parsed leaves no half-finished withdrawal.
    const { bankName, bankCard: acntToNo } = JSON.parse(nurse.info.bankCardJson ?? '{}')
    const id = newId()
    // The newest withdrawal comes first. Its serial number is 'TX' followed by its id, and
    // queryList receives serialNumber as the field for its search.
    nurse.settlements.unshift({
      id,
      serialNumber: `TX${id}`,
      fillDate: time(),
      monitorStatus: 'UNCONFIRMED',
      estimatedIncome,
      bankName,
      acntToNo,
    })
    // Marks exactly the visits that were summed up above; otherwise their earnings could be
    // withdrawn again.
    for (const visit of visits) nurse.settled.add(visit)
  },

  'POST /activity/common/settle/insert': ({ user }) => {
    const rewards = unpaidRewards(nurseOf(user))
    if (!rewards.length) throw new Refusal('暂无可提现奖励')
    // Unlike visits, rewards get no entry in settlements; their changed withdrawalProcess is the
    // sole trace of the withdrawal.
    for (const reward of rewards) reward.withdrawalProcess = 'UNCONFIRMED'
  },
})

/** Takes the place of the QR code for a mini program. */
const qrCode = readFileSync(join(__dirname, '../files/pictures/avatar.png'))

/**
 * Makes up to 12 customers, dated one day apart and starting today. For 'order', the nurse's first
 * 8 orders are reused in turn, and the fields listed after the spread replace theirs. The customer
 * at index 9 gets the order at index 1, the id '10' and the docNo 'TG202610'. A missing order adds
 * no fields.
 */
function broughtBy(user: User, detailType: string) {
  const customers = people.slice(7, 19)
  return customers.map(({ info }, i) => ({
    ...(detailType === 'order' && nurseOf(user).orders[i % 8]),
    id: `${i + 1}`,
    docNo: `TG2026${i + 1}`,
    userName: info.userName,
    fillDate: now().subtract(i, 'day').format(),
  }))
}

/**
 * getMyCareObject has two kinds of reply: a page of customers if detailType is given, otherwise
 * the totals.
 */
const promotion = userRoutes({
  'POST /promotion/share/getMyCareObject': ({ user, body }) =>
    body.detailType
      ? page(broughtBy(user, body.detailType), body)
      : ({
          referralUserCount: 12,
          referralOrderCount: 12,
          totalOrderAmount: '2680.00',
          commission: '134.00',
        } satisfies Reply<typeof getPromotionSummary>),

  'POST /promotion/share/miniProgramShareLink': () => qrCode,

  'POST /customer/red/packet/getHospitalRedPacket': (): Reply<typeof getHospitalRedPacket> => ({
    name: '新客红包',
    data: '{"fixedMoney":5}',
  }),

  'POST /networkUser/getDepositPayStatus': ({ user }): Reply<typeof getDepositPayStatus> =>
    nurseOf(user).deposit,

  'POST /networkUser/packagePay': ({ user, body }): Reply<typeof packagePay> => {
    const { deposit } = nurseOf(user)
    // A payStatus of 2 means paid, and the callback below sets it, so a deposit can't be ordered
    // again afterwards.
    if (deposit.payStatus === 2) throw new Refusal('押金已支付')
    const goods = { meetName: '服务包押金', amount: Number(deposit.amount) }
    // The deposit changes when placeOrder runs the callback, not when the order is requested.
    // payStatus and payDate override the body. The type 'meetOrder' decides under which tab the
    // order is listed.
    return placeOrder(user, { ...goods, orderList: 'meetOrder' }, () =>
      Object.assign(deposit, body, { payStatus: 2, payDate: time() }),
    )
  },
})

export const plus = [...certification, ...orders, ...income, ...promotion]
