import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { WebcastScreens } from '@/routes/routes'

/** Live webcasts and their recordings. */
export default featureNavigator<WebcastScreens>({
  WebcastList: {
    // The title is only for WeChat's bar and the browser's tab. The page shows a picture instead.
    options: { ...defaultScreenOptions, title: '学术直播', headerTitle: () => null },
    screen: () => import('./MainPage'),
  },
  WebcastDetail: {
    options: { title: '直播详情', headerShown: false },
    getId: ({ params }) => params.liveId,
    screen: () => import('./Detail'),
  },
  WebcastForm: { options: { title: '直播签到' }, screen: () => import('./Form') },
})
