import type { InitialState } from '@react-navigation/native'
import { Platform } from 'react-native'
import { forgetVisit } from '@/api/ownStorage'
import { resumeLogin } from '@/api/session'
import { config } from '@/config'
import { restoreNavigation } from '@/navigation/savedState'
import { isWebIOS, isWeChat } from '@/platform/browser'
import { lockPortrait } from '@/platform/orientation'
import { pressWithSpaceBar } from '@/platform/spaceBar'
import { Storage } from '@/platform/storage'
import { pageAddress } from '@/platform/webPage'
import { findScreen } from '@/routes/paths'
import { updateToken } from '@/services/auth'
import { type LastHome, preloadHome, recallHome } from '@/services/home'
import { store } from '@/store'
import { pick } from '@/utils/pick'
import { isWelcomed } from './Welcome'

export type Start = { hasWelcome: boolean; navigation?: InitialState }

/** What must be known before the first screen is drawn. */
export async function start(): Promise<Start> {
  lockPortrait().catch(() => {})
  pressWithSpaceBar()
  rememberLanding()
  const [welcomed, navigation, token] = await Promise.all([
    isWelcomed().catch(() => false),
    restoreNavigation(),
    resumeLogin().catch(() => ''),
    Platform.OS !== 'web' && forgetVisit().catch(() => {}),
    keepHome().catch(() => {}),
  ])
  // A nurse is signed in wherever she enters, also on a page that she opens by its address.
  if (token) store.dispatch(updateToken(token))
  const hasWelcome = !welcomed && !isSharedPage()
  if (!hasWelcome && isHome()) store.dispatch(preloadHome())
  sendStudy()
  return { hasWelcome, navigation }
}

/** What a nurse has studied may wait here until she is back: since last time, or since a colleague came. */
function sendStudy() {
  const stop = store.subscribe(send)
  function send() {
    if (!store.getState().auth.token) return
    stop()
    import('@/hooks/studyRecords').catch(() => {})
  }
  send()
}

/** In the apps, what Home shows is asked for soon enough. */
function isHome(): boolean {
  if (Platform.OS !== 'web') return false
  const { feature, screen = 'Home' } = findScreen(new URL(pageAddress()))
  return feature === 'Home' && screen === 'Home'
}

/**
 * Home begins with the banners and the menu that it showed last: on a weak network the new ones take
 * a while, and would push away what she is about to press. Signing out empties them here as well.
 */
async function keepHome() {
  const last = await Storage.get<LastHome>('HOME')
  if (last) store.dispatch(recallHome({ last }))
  let kept = store.getState().home
  store.subscribe(() => {
    const { home } = store.getState()
    if (home === kept) return
    kept = home
    Storage.save('HOME', pick(home, ['banners', 'menuList'])).catch(() => {})
  })
}

/** Whoever opens a link wants to see that page; the welcome waits for those who open the app itself. */
function isSharedPage(): boolean {
  if (Platform.OS !== 'web') return false
  return new URL(pageAddress()).pathname.length > `${config.routerBase}/`.length
}

/** WeChat on iOS signs for the page that was opened first, whatever page is shown later. */
function rememberLanding() {
  if (isWeChat() && isWebIOS()) Storage.save('ios-url', pageAddress())
}
