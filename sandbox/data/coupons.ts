/*
 * Provides the sample coupons, with end dates counted from the moment the module loads. Type '2'
 * comes with a fixed `discountAmount`, type '1' with a `discountRatio` and an upper limit. Amounts
 * are strings, but the ratio is a number.
 */
import dayjs from 'dayjs'
import type { Coupon } from '@/services/user'

/**
 * A negative number gives a date in the past, as for coupon 5. Coupon 4 ends in 90 days, so only
 * its `isUsed` tells that it is spent.
 */
const day = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD HH:mm:ss')

/** A coupon for meetings, one for courses and one for memberships, and two that can't be used any more. */
export const coupons: Coupon[] = [
  {
    id: '1',
    couponName: '会议报名立减',
    businessType: 1,
    endDate: day(30),
    isUsed: 'N',
    discountType: '2',
    discountAmount: '50.00',
    description: '单笔满 200 元可用。',
  },
  {
    id: '2',
    couponName: '课程专享折扣',
    businessType: 2,
    endDate: day(12),
    isUsed: 'N',
    discountType: '1',
    discountRatio: 0.85,
    maxDiscountAmount: '20',
    description: '适用于所有付费课程，每个订单限用一张，不与其他优惠同享。',
  },
  {
    id: '3',
    couponName: '会员续费立减',
    businessType: 3,
    endDate: day(60),
    isUsed: 'N',
    discountType: '2',
    discountAmount: '12.50',
  },
  {
    id: '4',
    couponName: '新人课程券',
    businessType: 2,
    endDate: day(90),
    isUsed: 'Y',
    discountType: '2',
    discountAmount: '10.00',
  },
  {
    id: '5',
    couponName: '护士节会议券',
    businessType: 1,
    endDate: day(-20),
    isUsed: 'S',
    discountType: '1',
    discountRatio: 0.9,
    maxDiscountAmount: '30',
  },
]
