import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { DownloadScreens } from '@/routes/routes'

const untitled = { ...defaultScreenOptions, title: '' }
const pages = () => import('./pages')

/** Addresses on posters and in chats that lead to the pages where the apps are downloaded. */
export default featureNavigator<DownloadScreens>({
  AppDownload: { options: untitled, screen: pages },
  GoodsDownload: { options: untitled, screen: pages },
})
