import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { DownloadScreens } from '@/routes/routes'

const untitled = { ...defaultScreenOptions, title: '' }
const pages = () => import('./pages')

/** Posters and chats contain the addresses of these pages, which redirect to the downloads of the apps. */
export default featureNavigator<DownloadScreens>({
  AppDownload: { options: untitled, screen: pages },
  GoodsDownload: { options: untitled, screen: pages },
})
