/*
 * Passes the route's params to the order detail as its props.
 */
import { MeetOrderDetail } from '@/components/Order/MeetOrderDetail'
import type { MeetScreens, ScreenProps } from '@/routes/routes'

export const ConfirmOrder = ({ route }: ScreenProps<MeetScreens, 'ConfirmOrder'>) => (
  <MeetOrderDetail {...route.params} />
)
