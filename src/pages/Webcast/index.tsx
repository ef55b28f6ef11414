import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { WebcastScreens } from '@/navigation/routes'

/** Live webcasts and their recordings. */
export default featureNavigator<WebcastScreens>({
  WebcastList: {
    options: { ...defaultScreenOptions, title: '' },
    screen: () => import('./MainPage'),
  },
  WebcastDetail: {
    options: { title: '直播详情', headerShown: false },
    getId: ({ params }) => params.liveId,
    screen: () => import('./Detail'),
  },
  WebcastForm: { options: { title: '直播签到' }, screen: () => import('./Form') },
})
