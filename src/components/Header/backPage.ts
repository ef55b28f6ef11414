import { config } from '@/config'

/** Lists that stand behind a page which was opened by its address. */
const LISTS = { '/Course/': '/Course', '/Meet/': '/Meeting', '/Webcast/': '/Webcast' }

/** Where the web build's back button leads when nothing lies behind the page at `address`. */
export function getBackPage(address: string): string {
  const { pathname, search } = new URL(address)
  const [, list] = Object.entries(LISTS).find(([part]) => pathname.includes(part)) ?? []
  if (list) return config.routerBase + list

  // The platform's older web site sent the user here and wants her back.
  const fromOld = new URLSearchParams(search).get('fromOld')
  return fromOld === null ? `${config.routerBase}/Home` : `${config.domain}/${fromOld}`
}
