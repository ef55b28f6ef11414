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
 * Brings the user to the course, meeting or webcast that she pressed on a shared page. The page
 * names it in a small payload, which arrives through WeChat, a deep link or the clipboard.
 */
export function useOpenApp() {
  useEffect(() => {
    const stopWeChat = onWeChatLaunch(openPayload)
    const deepLinks = hasAgreed().then((agreed) =>
      agreed ? onDeepLink(config.jmLinkParams, openPayload) : undefined,
    )
    // A start by a link may count as both, a start and a link.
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

/** Whatever else lies on the clipboard is the user's, and stays. */
async function checkClipboard() {
  if ((await hasAgreed()) && openPayload(await readClipboard())) await writeClipboard('')
}

type Target = [route: string, params?: object]

const OPEN_ROUTES = ['Course', 'Meet', 'Webcast']

/** Answers whether the text was a payload. */
function openPayload(text: string): boolean {
  const target = readTarget(text)
  if (!target) return false
  // The app that sent her here is still sliding away.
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
