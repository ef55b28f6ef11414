import { featureNavigator } from '@/components/featureNavigator'
import type { HospitalScreens } from '@/routes/routes'

/** The hospital where a nurse works, and the one where she is in training. */
export default featureNavigator<HospitalScreens>({
  List: {
    options: ({ route }) => ({ title: route.params?.isRefresher ? '进修医院' : '所属医院' }),
    screen: () => import('./List'),
  },
  Detail: {
    options: ({ route }) => ({ title: route.params.isRefresher ? '进修医院' : '所属医院' }),
    screen: () => import('./Detail'),
  },
  Invite: { options: { title: '邀请用户加入' }, screen: () => import('./Invite') },
})
