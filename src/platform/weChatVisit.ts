import { config } from '@/config'
import { navigateByRoot, rootNavigation } from '@/navigation/rootNavigation'
import type { RootScreens, WXAuthScreens } from '@/navigation/routes'
import { Storage } from './storage'
import { openPage } from './webPage'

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
  openPage(
    `${authUrl}?appid=${appid}&redirect_uri=${back}&response_type=code&type&scope=snsapi_base` +
      `&state=${params.time}&connect_redirect=1#wechat_redirect`,
  )
}

export type Routes = { name: keyof RootScreens; params?: object }[]

/**
 * Lets WeChat say who the user is, and signs her in. Then the routes of `next` open, the last one
 * on top. When it fails that one stays away, or `next` names other routes for this case.
 */
export async function weiXinAuth(
  next: Routes | { success: Routes; fail: Routes },
  type = 'COMMON',
) {
  const time = Date.now()
  await Storage.save(`WX_TEMP_${time}`, next)
  await visitWeChat({ screen: 'Grant', params: { time, type } })
}

/** Begins a payment in WeChat's browser, for which WeChat must say who pays. */
export const leaveToPay = (order: Omit<WXAuthScreens['Pay'], 'time'>) =>
  visitWeChat({ screen: 'Pay', params: { ...order, time: Date.now() } })
