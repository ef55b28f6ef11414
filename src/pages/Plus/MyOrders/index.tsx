/*
 * Lists the nurse's orders for one status tab, which is kept in the route's params: choosing a tab
 * sets the param, and the new render asks useOrders for that status.
 */
import { PagedList } from '@/components/PagedList'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { OrderItem } from '../OrderItem'
import { OrderTabs } from '../OrderTabs'
import { useOrders } from '../useOrders'
import { MyInfoCard } from './MyInfoCard'

export function MyOrders({ route, navigation }: ScreenProps<PlusScreens, 'MyOrders'>) {
  // Without a tab the status is '', the only case in which the profile card is shown above the
  // list.
  const serviceStatus = route.params?.tab ?? ''
  const list = useOrders({ serviceStatus })
  return (
    <PagedList
      list={list}
      ListHeaderComponent={serviceStatus ? undefined : <MyInfoCard />}
      bar={
        <OrderTabs currentTab={serviceStatus} changeTab={(tab) => navigation.setParams({ tab })} />
      }
      renderRow={(order) => <OrderItem item={order} />}
    />
  )
}
