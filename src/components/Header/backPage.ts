import { config } from '@/config'

/** The lists to which a page leads back if it was opened by its address. */
const LISTS = { '/Course/': '/Course', '/Meet/': '/Meeting', '/Webcast/': '/Webcast' }

/** Where the web build's back button leads if there is no page below the one at `address`. */
export function getBackPage(address: string): string {
  const { pathname, search } = new URL(address)
  const [, list] = Object.entries(LISTS).find(([part]) => pathname.includes(part)) ?? []
  if (list) return config.routerBase + list

  // The platform's older website adds `fromOld` when it opens a page: the path on that site to go back to.
  const fromOld = new URLSearchParams(search).get('fromOld')
  return fromOld === null ? `${config.routerBase}/Home` : `${config.domain}/${fromOld}`
}
