/*
 * Passes the params of the route on as props to the shared order detail.
 */
import { MeetOrderDetail } from '@/components/Order/MeetOrderDetail'
import type { OrderScreens, ScreenProps } from '@/routes/routes'

export const Detail = ({ route }: ScreenProps<OrderScreens, 'Detail'>) => (
  <MeetOrderDetail {...route.params} />
)
