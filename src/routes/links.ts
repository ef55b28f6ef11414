import { Linking } from 'react-native'
import { isSafeLink } from '@/utils/links'

/** Opens a link in the browser, or in a phone, mail or map app. Returns false if nothing has opened. */
export async function openLink(address: string): Promise<boolean> {
  if (!isSafeLink(address)) return false
  return Linking.openURL(address).then(
    () => true,
    () => false,
  )
}

/** Opens another app by a link. Returns false if it isn't installed. Browsers need other code for that. */
export const openApp = openLink
