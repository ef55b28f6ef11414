import { Linking } from 'react-native'
import { isSafeLink } from '@/utils/links'

/** Opens a link in the browser, the phone, the mail or a map app. False when nothing opened. */
export async function openLink(address: string): Promise<boolean> {
  if (!isSafeLink(address)) return false
  return Linking.openURL(address).then(
    () => true,
    () => false,
  )
}

/** Opens another app by its own kind of link. False when it isn't there. */
export const openApp = openLink
