/*
 * Shows one paged list under the `Summary` header, with tabs that switch between invited customers
 * and their orders. The current tab is the list's parameter and picks both the loader and the row
 * component, while `usePromotion` loads the header's data separately.
 */
import { PagedList } from '@/components/PagedList'
import { CoupeTabs } from '@/components/Tabs'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import { getPromotionOrders, getPromotionUsers } from '@/services/plus/promotion'
import type { PromotionOrder } from '@/services/plus/types'
import { useDispatch } from '@/store'
import { PromotionOrderRow, PromotionUserRow } from './rows'
import { Summary } from './Summary'
import { usePromotion } from './usePromotion'

const tabs = [
  { label: '我推广的客户', value: 'user' },
  { label: '订单明细', value: 'order' },
]

/** The customers whom the nurse has invited, and the QR code that invites others. */
export function PromotionDetail() {
  const dispatch = useDispatch()
  const [tab, setTab] = useTab(tabs, 'user')
  const promotion = usePromotion()
  // Rows are told apart by `id`, or by `docNo` if `id` is missing or empty.
  const list = usePagedList(
    { tab },
    ({ pageIndex, pageSize }) => {
      const load = tab === 'user' ? getPromotionUsers : getPromotionOrders
      return dispatch(load({ pageIndex, pageSize }))
    },
    { keyOf: ({ id = '', docNo = '' }: PromotionOrder) => id || docNo },
  )
  const Row = tab === 'user' ? PromotionUserRow : PromotionOrderRow
  // Replaces the list's own refresh, so that one refresh also reloads the header and ends when
  // both are done.
  const refresh = async () => void (await Promise.all([list.refresh(), promotion.reload()]))
  return (
    <PagedList
      list={{ ...list, refresh }}
      ListHeaderComponent={<Summary {...promotion} />}
      bar={<CoupeTabs tabs={tabs} currentTab={tab} changeTab={setTab} />}
      renderRow={(row) => <Row row={row} />}
    />
  )
}
