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
import { found, Refusal } from './answers'
import { now } from './clock'
import { depositForm } from './data/careForms'
import { careServices, newCareOrders } from './data/careOrders'
import { newId, perUser, type User } from './users'

/** How far the sample nurses are; all others on the ward are certified. */
const known: { [name in string]?: NurseInfo } = {
  周敏: { nurseVerifyStatus: 'X' },
  陈静: { nurseVerifyStatus: 'N', nurseVerifyReason: '失败原因：执业证书照片不清晰' },
  吴桂芳: { nurseVerifyStatus: 'S', nurseVerifyReason: '失败原因：资格认证已过期' },
  孙丽: { nurseVerifyStatus: 'W' },
  韩梅: { nurseVerifyStatus: 'M' },
}

const papersOf = ({ info }: User): NurseInfo => ({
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

const day = (days: number) => now().subtract(days, 'day').format('YYYY-MM-DD HH:mm:ss')

/** One in each state of its review and its payment. */
const sampleSettlements = (): SettlementRecord[] =>
  [
    ['UNCONFIRMED', ''],
    ['CONFIRMED', 'PENDING'],
    ['CONFIRMED', 'PAID'],
    ['REJECTED', ''],
  ].map(([monitorStatus, financeStatus], i) => ({
    id: newId(),
    fillDate: day(7 * i + 3),
    monitorStatus,
    financeStatus,
    estimatedIncome: 200 + 20 * i,
    serviceIncome: 200 + 20 * i,
    ...(financeStatus === 'PAID' && {
      finalPaidAmount: 233,
      estimatedTax: 12,
      otherReward: 5,
      rewardReason: '好评奖励',
      arrivalTime: day(12),
      transferDate: day(12),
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
    fillDate: day(i + 1),
  }))

type Nurse = {
  info: NurseInfo
  /** Her application is looked at until then. */
  decidedAt?: Dayjs
  orders: CareOrder[]
  /** Completed visits that are paid out, or about to be. */
  settled: Set<CareOrder>
  settlements: SettlementRecord[]
  rewards: ActivityRewardRecord[]
  deposit: DepositStatus
  /** Where the service pack goes, as JSON text. */
  place?: string
}

const nurses = perUser((user): Nurse => {
  const { nurseVerifyStatus = user.info.hospital ? 'Y' : 'X', ...more } =
    known[user.info.userName ?? ''] ?? {}
  const orders = nurseVerifyStatus === 'Y' ? newCareOrders() : []
  return {
    info: {
      ...(nurseVerifyStatus === 'X' ? {} : papersOf(user)),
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

/** A customer who calls off the visit while it lasts. */
const IMPATIENT = '陈阿婆'
const arrivals = new WeakMap<CareOrder, Dayjs>()

export const arrive = (order: CareOrder) => arrivals.set(order, now())

/** What she finds: applications are decided after an hour, and a customer may lose her patience. */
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

/** Refuses what doesn't fit the state of an order. */
export function requireState(order: CareOrder, ...states: CareOrder['serviceStatus'][]) {
  if (!states.includes(order.serviceStatus)) throw new Refusal('订单状态已变化，请刷新后重试')
}

/** Completed visits that she can still withdraw. */
export const unsettled = ({ orders, settled }: Nurse) =>
  orders.filter((order) => order.serviceStatus === 'COMPLETE' && !settled.has(order))

export const unpaidRewards = ({ rewards }: Nurse) =>
  rewards.filter(({ withdrawalProcess }) => !withdrawalProcess)

export const sumOf = (amounts: unknown[]) =>
  amounts.reduce<number>((sum, amount) => sum + Number(amount ?? 0) * 100, 0) / 100

const { PELURA_DEPOSIT_FORM_ID: DEPOSIT_FORM } = readSample()

/** The client asks for this form, and answers it, as if it were that of a meeting. */
export const isDepositForm = (id: string) => id === DEPOSIT_FORM

export const depositFormOf = (user: User): DynamicFormRecord => ({
  formId: DEPOSIT_FORM,
  formBody: JSON.stringify(depositForm),
  formData: nurseOf(user).place,
})
