/*
 * Lists the user's coupons under tabs for unused, used and expired ones. The list is mounted only
 * once the user is known, because its query contains her `userId`.
 */
import { Notice } from '@/components/Notice'
import { PagedList } from '@/components/PagedList'
import { CoupeTabs } from '@/components/Tabs'
import { useKnownUser } from '@/hooks/useKnownUser'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import { getCouponList } from '@/services/user'
import { useDispatch, useSelector } from '@/store'
import { CouponCard } from './CouponCard'

export function MyCoupon() {
  const { isKnown, ...loading } = useKnownUser()
  return isKnown ? <Coupons /> : <Notice {...loading} />
}

function Coupons() {
  const dispatch = useDispatch()
  const userId = useSelector(({ auth }) => auth.userInfo.userId)
  const [isUsed, setUsed] = useTab(TABS, 'N')
  const list = usePagedList(
    { userId, isUsed },
    (query) => dispatch(getCouponList(query)),
    // The user may return from a page where she has spent a coupon.
    { isVolatile: true },
  )

  // The tab's state is only a default: a state returned with the coupon overrides it, since it is
  // spread later. On the 'N' tab, a coupon returned without a state is therefore coloured as
  // valid, but its button stays disabled.
  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={isUsed} changeTab={setUsed} />
      <PagedList
        list={list}
        renderRow={(coupon) => (
          <CouponCard coupon={{ isUsed, ...coupon }} canSpend={!!coupon.isUsed} />
        )}
      />
    </>
  )
}

const TABS = [
  { label: '未使用', value: 'N' },
  { label: '已使用', value: 'Y' },
  { label: '已失效', value: 'S' },
] as const
