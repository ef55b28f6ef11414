import { MeetOrderDetail } from '@/components/Order/MeetOrderDetail'
import type { MeetScreens, ScreenProps } from '@/navigation/routes'

export const ConfirmOrder = ({ route }: ScreenProps<MeetScreens, 'ConfirmOrder'>) => (
  <MeetOrderDetail {...route.params} />
)
