import { isSafeLink, isWebAddress } from '@/utils/links'
import { pause } from '@/utils/pause'
import { openScreen } from './rootNavigation'

export async function openLink(address: string): Promise<boolean> {
  if (!isSafeLink(address)) return false
  if (isWebAddress(address) && openScreen(address)) return true
  const tab = isWebAddress(address) ? window.open(address, '_blank') : null
  // The opened page must not control this one.
  if (tab) tab.opener = null
  // A browser blocks a new tab if the user's last press was too long ago. The link then opens in this tab.
  else window.location.assign(address)
  return true
}

/** A browser doesn't report whether an app has opened. But the page is hidden if one has. */
export async function openApp(address: string): Promise<boolean> {
  if (!(await openLink(address))) return false
  await pause(2000)
  return document.hidden
}
