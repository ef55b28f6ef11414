import { featureNavigator, toCome } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { WebcastScreens } from '@/navigation/routes'

/** Live webcasts and their recordings. */
export default featureNavigator<WebcastScreens>({
  WebcastList: { options: { ...defaultScreenOptions, title: '' }, screen: toCome },
  WebcastDetail: { options: { title: '直播详情', headerShown: false }, screen: toCome },
  WebcastForm: { options: { title: '直播签到' }, screen: toCome },
})
