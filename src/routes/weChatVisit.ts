import { config } from '@/config'
import { isWeChat } from '@/platform/browser'
import { Storage } from '@/platform/storage'
import { replacePage, urlQuery } from '@/platform/webPage'
import { navigateByRoot, type Routes, rootNavigation } from './rootNavigation'
import type { RootScreens, WXAuthScreens } from './routes'

type Visit = {
  [Screen in keyof WXAuthScreens]: { screen: Screen; params: WXAuthScreens[Screen] }
}[keyof WXAuthScreens]

/**
 * Leaves for WeChat, which sends the browser back to `screen` with a code that stands for the user.
 * The screen finds its parameters in the navigation that the tab has kept, and so knows that this
 * user asked for the code.
 */
async function visitWeChat({ screen, params }: Visit) {
  const isKept = new Promise<void>((resolve) => {
    const stop = rootNavigation.addListener('state', () => {
      stop()
      resolve()
    })
  })
  navigateByRoot('WXAuth', { screen, params } as RootScreens['WXAuth'])
  await isKept
  const { authUrl, appid, domain, routerBase } = config
  const back = `${domain}${routerBase}/WXAuth/${screen}?type=${params.type}`
  // After the visit, the phone's back must not end on the page that waits for it.
  replacePage(
    `${authUrl}?appid=${appid}&redirect_uri=${back}&response_type=code&type&scope=snsapi_base` +
      `&state=${params.time}&connect_redirect=1#wechat_redirect`,
  )
}

/** What opens after a sign-in, or for each of its ends. */
type WayBack = Routes | { success: Routes; fail: Routes }

/**
 * Lets WeChat say who the user is, and signs her in. Then the routes of `next` open, the last one
 * on top. When it fails that one stays away, or `next` names other routes for this case.
 */
export async function weiXinAuth(next: WayBack, type = 'COMMON') {
  const time = Date.now()
  await Storage.save(`WX_TEMP_${time}`, next)
  await visitWeChat({ screen: 'Grant', params: { time, type } })
}

const ASKED = 'WX_ASKED'

/** From now on, and until the tab is closed, no page asks WeChat by itself. */
export const leaveWeChatAlone = () => Storage.save(ASKED, 'Y')

/**
 * The same for a page that asks by itself, without a press: once a visit, since she may have said no.
 * Answers whether it leaves.
 */
export async function askWeChat(next: WayBack): Promise<boolean> {
  if (!isWeChat() || (await Storage.getText(ASKED))) return false
  await leaveWeChatAlone()
  await weiXinAuth(next)
  return true
}

/** What is to open after the sign-in that began at `time`. It is used once. */
export async function takeWayBack(time: number, hasWorked: boolean): Promise<Routes | undefined> {
  const key = `WX_TEMP_${time}`
  const next = await Storage.get<WayBack>(key)
  await Storage.delete(key)
  if (!Array.isArray(next)) return next?.[hasWorked ? 'success' : 'fail']
  // The last one is the page that needed her to sign in.
  return hasWorked || next.length === 1 ? next : next.slice(0, -1)
}

/**
 * The code with which WeChat has sent the browser back. It counts only for the visit that this tab has
 * begun and kept as a number: in a stranger's link the time is a text, and his code would sign her in as
 * him, or let her pay his order.
 */
export function weChatCode(time: unknown): string | undefined {
  const { code, state } = urlQuery
  return typeof time === 'number' && Number(state) === time ? code : undefined
}

/** Begins a payment in WeChat's browser, for which WeChat must say who pays. */
export const leaveToPay = (order: Omit<WXAuthScreens['Pay'], 'time'>) =>
  visitWeChat({ screen: 'Pay', params: { ...order, time: Date.now() } })
