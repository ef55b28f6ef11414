import { isSafeLink, isWebAddress } from '@/utils/links'
import { pause } from '@/utils/pause'
import { openScreen } from './rootNavigation'

export async function openLink(address: string): Promise<boolean> {
  if (!isSafeLink(address)) return false
  if (isWebAddress(address) && openScreen(address)) return true
  const tab = isWebAddress(address) ? window.open(address, '_blank') : null
  // The opened page must not reach back into this one.
  if (tab) tab.opener = null
  // A browser refuses a new tab when the press that asked for it was too long ago.
  else window.location.assign(address)
  return true
}

/** Browsers don't tell whether an app has opened; but then it covers the page. */
export async function openApp(address: string): Promise<boolean> {
  if (!(await openLink(address))) return false
  await pause(2000)
  return document.hidden
}
