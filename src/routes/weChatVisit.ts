import { config } from '@/config'
import { isWeChat } from '@/platform/browser'
import { Storage, tabEntry } from '@/platform/storage'
import { replacePage, urlQuery } from '@/platform/webPage'
import { navigateByRoot, type Routes, rootNavigation } from './rootNavigation'
import type { RootScreens, WXAuthScreens } from './routes'

type Visit = {
  [Screen in keyof WXAuthScreens]: { screen: Screen; params: WXAuthScreens[Screen] }
}[keyof WXAuthScreens]

/**
 * Opens a page of WeChat, which returns to `screen` with a code that identifies the user. `screen` is opened
 * first, so that the tab stores its parameters: `weChatCode` compares them with the address later.
 */
async function visitWeChat({ screen, params }: Visit) {
  const isStored = new Promise<void>((resolve) => {
    const stop = rootNavigation.addListener('state', () => {
      stop()
      resolve()
    })
  })
  navigateByRoot('WXAuth', { screen, params } as RootScreens['WXAuth'])
  await isStored
  const { authUrl, appid, domain, routerBase } = config
  const back = `${domain}${routerBase}/WXAuth/${screen}?type=${params.type}`
  // Replaces this page, so that the phone's back doesn't return to it after the visit.
  replacePage(
    `${authUrl}?appid=${appid}&redirect_uri=${back}&response_type=code&type&scope=snsapi_base` +
      `&state=${params.time}&connect_redirect=1#wechat_redirect`,
  )
}

/** The routes to open after a sign-in, or separate ones for its success and failure. */
type NextRoutes = Routes | { success: Routes; fail: Routes }

/**
 * Signs the user in with her WeChat account, and then opens the routes of `next`, the last one on top. For what
 * opens after a failure, see `takeNextRoutes`.
 */
export async function weiXinAuth(next: NextRoutes, type = 'COMMON') {
  const time = Date.now()
  await Storage.save(`WX_TEMP_${time}`, next)
  await visitWeChat({ screen: 'Grant', params: { time, type } })
}

const asked = tabEntry('WX_ASKED')

/** After this call, `signInAutomatically` does nothing until the tab is closed. */
export const preventAutomaticSignIn = () => asked.save('Y')

/**
 * Signs the user in with WeChat when a page opens. That happens only once until the tab is closed, because
 * she may have refused. Returns whether the browser leaves this page.
 */
export async function signInAutomatically(next: NextRoutes): Promise<boolean> {
  if (!isWeChat() || (await asked.get())) return false
  await preventAutomaticSignIn()
  await weiXinAuth(next)
  return true
}

/** Returns the routes to open after the sign-in that began at `time`, and deletes them. */
export async function takeNextRoutes(
  time: number,
  hasWorked: boolean,
): Promise<Routes | undefined> {
  const key = `WX_TEMP_${time}`
  const next = await Storage.get<NextRoutes>(key)
  await Storage.delete(key)
  if (!Array.isArray(next)) return next?.[hasWorked ? 'success' : 'fail']
  // After a failure, the last of several routes isn't opened: it is the page that needs the sign-in.
  return hasWorked || next.length === 1 ? next : next.slice(0, -1)
}

/**
 * The code with which WeChat has returned to this page, if this tab has asked for it. In that case, `time`
 * comes from the parameters that the tab has stored, and is a number. In a link from a stranger it comes from
 * the address, and is a text. The stranger's code would sign the user in to the stranger's account, or let her
 * pay the stranger's order.
 */
export function weChatCode(time: unknown): string | undefined {
  const { code, state } = urlQuery
  return typeof time === 'number' && Number(state) === time ? code : undefined
}

/** Starts a payment in WeChat's browser. WeChat has to identify the user first. */
export const leaveToPay = (order: Omit<WXAuthScreens['Pay'], 'time'>) =>
  visitWeChat({ screen: 'Pay', params: { ...order, time: Date.now() } })
