import { isSafeLink, isWebAddress } from '@/utils/links'

export async function openLink(address: string): Promise<boolean> {
  if (!isSafeLink(address)) return false
  const tab = isWebAddress(address) ? window.open(address, '_blank') : null
  // The opened page must not reach back into this one.
  if (tab) tab.opener = null
  // A browser refuses a new tab when the press that asked for it was too long ago.
  else window.location.assign(address)
  return true
}
