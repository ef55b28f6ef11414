/*
 * Lists sample orders for meetings, courses and memberships, dated back from the time at which the
 * module loads. The meeting orders take their name and price from `meetings`, so they follow
 * changes there.
 */
import dayjs from 'dayjs'
import type { MeetOrderRecord, OrderRecord } from '@/services/order/orders'
import { cover } from '../pictures'
import { meetings } from './meetings'

const earlier = (days: number) => dayjs().subtract(days, 'day').format('YYYY/MM/DD HH:mm')

/**
 * `fee('8')` yields the name of the eighth meeting and the amount 480, which the `transferMoney`
 * of that order repeats by hand. An unknown id leaves name and amount undefined. The fixed
 * meetings aren't searched.
 */
function fee(meetId: string): Partial<OrderRecord> {
  const meeting = meetings.find(({ id }) => id === meetId)
  return { orderList: 'meetOrder', meetId, meetName: meeting?.meetName, amount: meeting?.money }
}

/** The earlier orders of every user, at least one for each tab of the list, newest first. */
export const sampleOrders: Partial<OrderRecord & MeetOrderRecord['orderInfo']>[] = [
  { ...fee('7'), fillDate: earlier(1) },
  {
    ...fee('8'),
    payWay: 'transfer',
    fillDate: earlier(2),
    transferUrl: cover('clipboard', 1),
    transferDate: earlier(2).slice(0, 10),
    transferMoney: 480,
    transferDco: 'ZZ20260101',
    company: '云州市第一人民医院',
    verifyStatus: 3,
    verifyReason: '看不清转账金额，请重新拍照',
  },
  {
    orderList: 'activeOrder',
    orderName: '年度会员（三人拼团）',
    amount: 168,
    fillDate: earlier(3),
  },
  { ...fee('19'), payStatus: 2, fillDate: earlier(30) },
  {
    orderList: 'courseOrder',
    courseFid: '9',
    orderName: '样本量估算',
    amount: 58,
    payStatus: 2,
    fillDate: earlier(40),
  },
  {
    orderList: 'memberOrder',
    orderName: '年度会员',
    amount: 299,
    payStatus: 4,
    fillDate: earlier(400),
  },
]
