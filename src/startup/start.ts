import type { InitialState } from '@react-navigation/native'
import { Platform } from 'react-native'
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

/** Prepares the app, and returns what the first render needs. */
export async function start(): Promise<Start> {
  lockPortrait().catch(() => {})
  pressWithSpaceBar()
  rememberFirstAddress()
  const [welcomed, navigation, token] = await Promise.all([
    isWelcomed().catch(() => false),
    restoreNavigation(),
    resumeLogin().catch(() => ''),
    restoreHome().catch(() => {}),
  ])
  if (token) store.dispatch(updateToken(token))
  const hasWelcome = !welcomed && !isOpenedByLink()
  if (!hasWelcome && startsWithHome()) store.dispatch(preloadHome())
  sendStudyRecords()
  return { hasWelcome, navigation }
}

/**
 * Study time that couldn't be sent is stored on the device. Once its user is signed in, this loads the code
 * that sends it.
 */
function sendStudyRecords() {
  const stop = store.subscribe(send)
  function send() {
    if (!store.getState().auth.token) return
    stop()
    import('@/hooks/studyRecords').catch(() => {})
  }
  send()
}

/** False in the apps: there, Home itself requests its data early enough. */
function startsWithHome(): boolean {
  if (Platform.OS !== 'web') return false
  const { feature, screen = 'Home' } = findScreen(new URL(pageAddress()))
  return feature === 'Home' && screen === 'Home'
}

/**
 * Home starts with the banners and the menu that it showed last. On a weak network, the new ones arrive
 * late, and would move what the user is about to press. A sign-out resets the store, and so empties the
 * stored copy.
 */
async function restoreHome() {
  const last = await Storage.get<LastHome>('HOME')
  if (last) store.dispatch(recallHome({ last }))
  let saved = store.getState().home
  store.subscribe(() => {
    const { home } = store.getState()
    if (home === saved) return
    saved = home
    Storage.save('HOME', pick(home, ['banners', 'menuList'])).catch(() => {})
  })
}

/** A user who opens a link wants to see that page, not the welcome. */
function isOpenedByLink(): boolean {
  if (Platform.OS !== 'web') return false
  return new URL(pageAddress()).pathname.length > `${config.routerBase}/`.length
}

/** On iOS, WeChat checks signatures against the address that was opened first, not the current one. */
function rememberFirstAddress() {
  if (isWeChat() && isWebIOS()) Storage.save('ios-url', pageAddress())
}
