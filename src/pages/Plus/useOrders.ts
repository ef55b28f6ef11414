import { usePagedList } from '@/hooks/usePagedList'
import type { PageQuery } from '@/services/page'
import { getNurseOrderList } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import type { OrderTab } from './OrderTabs'

/** The nurse's orders with one status, or those that match a search for a patient. */
export function useOrders(question: { serviceStatus: OrderTab } | Pick<PageQuery, 'param'>) {
  const dispatch = useDispatch()
  return usePagedList(question, (query) => dispatch(getNurseOrderList(query)), {
    pageSize: 15,
    keyOf: ({ id = '' }) => id,
    isVolatile: true,
  })
}
