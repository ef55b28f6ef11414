import type { Dayjs } from 'dayjs'
import { readSample } from '@/config/settings'
import type { DynamicFormRecord } from '@/services/formRecord'
import type {
  ActivityRewardRecord,
  CareOrder,
  DepositStatus,
  NurseInfo,
  SettlementRecord,
} from '@/services/plus/types'
import { now } from './clock'
import { depositForm } from './data/careForms'
import { careServices, newCareOrders } from './data/careOrders'
import { found, Refusal } from './routes'
import { newId, perUser, type User } from './users'

/** The sample nurses who aren't certified for home care. All other nurses of a hospital are. */
const uncertified: { [name in string]?: NurseInfo } = {
  周敏: { nurseVerifyStatus: 'X' },
  陈静: { nurseVerifyStatus: 'N', nurseVerifyReason: '失败原因：执业证书照片不清晰' },
  吴桂芳: { nurseVerifyStatus: 'S', nurseVerifyReason: '失败原因：资格认证已过期' },
  孙丽: { nurseVerifyStatus: 'W' },
  韩梅: { nurseVerifyStatus: 'M' },
}

const certificationOf = ({ info }: User): NurseInfo => ({
  id: String(info.id),
  userName: info.userName,
  headimgurl: info.headimgurl,
  idCardNum: '330100199305120021',
  idCardImageFront: info.headimgurl,
  idCardImageBack: info.headimgurl,
  professionSkills: careServices
    .slice(0, 3)
    .map(([name]) => name)
    .join(),
  certificate: info.headimgurl,
  hospital: '2',
  hospitalName: '云州市第一人民医院',
  workYear: '8',
  registrationPlace: '浙江省/杭州市/西湖区',
  endDate: '2028-12-31 ',
  workConfig:
    '{"address":"云州市文昌街 15 号","workTimeList":[{"Monday":[["09:00","11:30"]],"Saturday":[["08:00","12:00"],["14:00","17:00"]]}]}',
})

const daysAgo = (days: number) => now().subtract(days, 'day').format('YYYY-MM-DD HH:mm:ss')

/** A withdrawal in each state of its review and its payment. */
const sampleSettlements = (): SettlementRecord[] =>
  [
    ['UNCONFIRMED', ''],
    ['CONFIRMED', 'PENDING'],
    ['CONFIRMED', 'PAID'],
    ['REJECTED', ''],
  ].map(([monitorStatus, financeStatus], i) => ({
    id: newId(),
    fillDate: daysAgo(7 * i + 3),
    monitorStatus,
    financeStatus,
    estimatedIncome: 200 + 20 * i,
    serviceIncome: 200 + 20 * i,
    ...(financeStatus === 'PAID' && {
      finalPaidAmount: 233,
      estimatedTax: 12,
      otherReward: 5,
      rewardReason: '好评奖励',
      arrivalTime: daysAgo(12),
      transferDate: daysAgo(12),
    }),
    refuseReason: monitorStatus === 'REJECTED' ? '银行卡号与开户姓名不一致' : undefined,
    bankName: '招商银行',
    acntToNo: '6225 8801 2345 6789',
    serialNumber: `TX2026${i + 1}`,
  }))

const sampleRewards = (): ActivityRewardRecord[] =>
  [
    ['新人首单奖励', 30, ''],
    ['节日服务奖励', 50, 'PAID'],
    ['邀请奖励', 20, 'REJECTED'],
  ].map(([activityName, money, withdrawalProcess], i) => ({
    id: newId(),
    activityName: String(activityName),
    money,
    withdrawalProcess: String(withdrawalProcess),
    verifyReason: withdrawalProcess === 'REJECTED' ? '被邀请人已注册过本平台' : undefined,
    fillDate: daysAgo(i + 1),
  }))

type Nurse = {
  info: NurseInfo
  /** When the nurse's application will be approved. */
  decidedAt?: Dayjs
  orders: CareOrder[]
  /** Completed visits whose earnings the nurse has withdrawn. */
  settled: Set<CareOrder>
  settlements: SettlementRecord[]
  rewards: ActivityRewardRecord[]
  deposit: DepositStatus
  /** The answers to the deposit form as JSON, with the address for the service pack. */
  depositAnswers?: string
}

const nurses = perUser((user): Nurse => {
  const { nurseVerifyStatus = user.info.hospital ? 'Y' : 'X', ...more } =
    uncertified[user.info.userName ?? ''] ?? {}
  const orders = nurseVerifyStatus === 'Y' ? newCareOrders() : []
  return {
    info: {
      ...(nurseVerifyStatus === 'X' ? {} : certificationOf(user)),
      nurseVerifyStatus,
      ...more,
    },
    orders,
    settled: new Set(orders.filter(({ rating }) => rating)),
    settlements: orders.length ? sampleSettlements() : [],
    rewards: orders.length ? sampleRewards() : [],
    deposit: { payStatus: 1, amount: '200' },
  }
})

/** This patient cancels the visit half an hour after the nurse has arrived. */
const IMPATIENT = '陈阿婆'
const arrivals = new WeakMap<CareOrder, Dayjs>()

export const arrive = (order: CareOrder) => arrivals.set(order, now())

/** Returns a nurse's data. First approves her application and cancels visits, if they are due. */
export function nurseOf(user: User): Nurse {
  const nurse = nurses(user)
  if (nurse.decidedAt?.isBefore(now())) {
    nurse.info.nurseVerifyStatus = 'Y'
    nurse.decidedAt = undefined
    if (!nurse.orders.length) nurse.orders = newCareOrders()
  }
  for (const order of nurse.orders) {
    const isLate = arrivals.get(order)?.add(30, 'minute').isBefore(now())
    if (isLate && order.patientName === IMPATIENT && order.serviceStatus === 'ARRIVE') {
      order.serviceStatus = 'CANCEL'
    }
  }
  return nurse
}

export const findCareOrder = (user: User, id: string) =>
  found(nurseOf(user).orders.find((order) => order.id === id))

/** Throws unless the order is in one of these states. */
export function requireState(order: CareOrder, ...states: CareOrder['serviceStatus'][]) {
  if (!states.includes(order.serviceStatus)) throw new Refusal('订单状态已变化，请刷新后重试')
}

/** Completed visits whose earnings the nurse can still withdraw. */
export const unsettled = ({ orders, settled }: Nurse) =>
  orders.filter((order) => order.serviceStatus === 'COMPLETE' && !settled.has(order))

export const unpaidRewards = ({ rewards }: Nurse) =>
  rewards.filter(({ withdrawalProcess }) => !withdrawalProcess)

export const sumOf = (amounts: unknown[]) =>
  amounts.reduce<number>((sum, amount) => sum + Number(amount ?? 0) * 100, 0) / 100

const { PELURA_DEPOSIT_FORM_ID: DEPOSIT_FORM } = readSample()

/** The client loads and sends the deposit form with the requests for the form of a meeting. */
export const isDepositForm = (id: string) => id === DEPOSIT_FORM

export const depositFormOf = (user: User): DynamicFormRecord => ({
  formId: DEPOSIT_FORM,
  formBody: JSON.stringify(depositForm),
  formData: nurseOf(user).depositAnswers,
})
