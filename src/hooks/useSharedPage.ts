import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { isWeChat } from '@/platform/browser'
import { pageAddress } from '@/platform/webPage'
import type { SharedPage } from '@/platform/weChat'
import { weiXinShare } from '@/platform/weChatBrowser'
import { rootNavigation } from '@/routes/rootNavigation'

/** What the page that is shown says of itself. */
let own: Partial<SharedPage> = {}
/** The last page of which WeChat has heard. */
let told = ''
let timer: ReturnType<typeof setTimeout>

function tellWeChat() {
  clearTimeout(timer)
  // The browser's address, for which the server signs, follows the navigation a moment later.
  timer = setTimeout(async () => {
    const { title }: { title?: string } = rootNavigation.getCurrentOptions() ?? {}
    const page = { title, ...own }
    const news = JSON.stringify([pageAddress(), page])
    if (news === told) return
    told = news
    const isTaken = await weiXinShare(page)
    if (!isTaken && told === news) told = ''
  }, 300)
}

let isFollowing = false

/** WeChat goes on sharing what it was told last, also from pages that say nothing of themselves. */
function followPages() {
  if (isFollowing) return
  isFollowing = true
  rootNavigation.addListener('state', tellWeChat)
  rootNavigation.addListener('options', tellWeChat)
}

/**
 * While its screen is shown, WeChat's own menu shares this page under this title. Without one, as before
 * the record of a page has come, it shares the page under that of its header.
 *
 *     useSharedPage({ title: course?.courseName, description: course?.author })
 */
export function useSharedPage({ title, description, link, picture }: Partial<SharedPage>) {
  useFocusEffect(
    useCallback(() => {
      if (!title || !isWeChat()) return
      const page = { title, description, link, picture }
      own = page
      tellWeChat()
      followPages()
      return () => {
        // The next page may have spoken already.
        if (own === page) own = {}
      }
    }, [title, description, link, picture]),
  )
}
