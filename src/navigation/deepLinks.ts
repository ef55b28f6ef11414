import { CommonActions } from '@react-navigation/native'
import { useEffect } from 'react'
import { Linking } from 'react-native'
import { config } from '@/config'
import { readClipboard, writeClipboard } from '@/platform/clipboard'
import { hasAgreed } from '@/platform/consent'
import { onDeepLink } from '@/platform/deepLinks'
import { onWeChatLaunch } from '@/platform/weChat'
import { dispatchByRoot } from '@/routes/rootNavigation'
import { getJsonParse } from '@/utils/json'

/**
 * Opens the course, meeting or webcast that the user has chosen on a shared web page. The page names it in a
 * small payload, which reaches the app by WeChat, a deep link or the clipboard.
 */
export function useOpenApp() {
  useEffect(() => {
    const stopWeChat = onWeChatLaunch(openPayload)
    const deepLinks = hasAgreed().then((agreed) =>
      agreed ? onDeepLink(config.jmLinkParams, openPayload) : undefined,
    )
    // A link that starts the app may also cause an event. The clipboard is still read only once.
    let check = setTimeout(checkClipboard, 100)
    const links = Linking.addEventListener('url', () => {
      clearTimeout(check)
      check = setTimeout(checkClipboard, 100)
    })
    return () => {
      stopWeChat()
      deepLinks.then((stop) => stop?.())
      clearTimeout(check)
      links.remove()
    }
  }, [])
}

/** Opens a payload from the clipboard, and deletes it there. Any other text belongs to the user and stays. */
async function checkClipboard() {
  if ((await hasAgreed()) && openPayload(await readClipboard())) await writeClipboard('')
}

type Target = [route: string, params?: object]

const OPEN_ROUTES = ['Course', 'Meet', 'Webcast']

/** Returns whether the text was a payload. */
function openPayload(text: string): boolean {
  const target = readTarget(text)
  if (!target) return false
  // Waits until the animation between the two apps has ended.
  setTimeout(() => dispatchByRoot(CommonActions.navigate(...target)), 1000)
  return true
}

function readTarget(text: string): Target | undefined {
  try {
    const { navigate } = getJsonParse(decodeURIComponent(text)) as { navigate: Target }
    return OPEN_ROUTES.includes(navigate[0]) ? navigate : undefined
  } catch {
    return undefined
  }
}
