import { usePagedList } from '@/hooks/usePagedList'
import type { PageQuery } from '@/services/page'
import { getNurseOrderList } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import type { OrderTab } from './OrderTabs'

/** Her orders in one state, or those of a patient. */
export function useOrders(question: { serviceStatus: OrderTab } | Pick<PageQuery, 'param'>) {
  const dispatch = useDispatch()
  return usePagedList(question, (query) => dispatch(getNurseOrderList(query)), {
    pageSize: 15,
    keyOf: ({ id = '' }) => id,
    isVolatile: true,
  })
}
