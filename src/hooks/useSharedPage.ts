import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { isWeChat } from '@/platform/browser'
import { pageAddress } from '@/platform/webPage'
import type { SharedPage } from '@/platform/weChat'
import { weiXinShare } from '@/platform/weChatBrowser'
import { rootNavigation } from '@/routes/rootNavigation'

/** What the current page has passed to `useSharedPage`. */
let currentPage: Partial<SharedPage> = {}
let lastSent = ''
let timer: ReturnType<typeof setTimeout>

function tellWeChat() {
  clearTimeout(timer)
  // The server signs the browser's URL, which changes a moment after the navigation.
  timer = setTimeout(async () => {
    const { title }: { title?: string } = rootNavigation.getCurrentOptions() ?? {}
    const page = { title, ...currentPage }
    const message = JSON.stringify([pageAddress(), page])
    if (message === lastSent) return
    lastSent = message
    const isTaken = await weiXinShare(page)
    if (!isTaken && lastSent === message) lastSent = ''
  }, 300)
}

let isFollowing = false

/** WeChat keeps what it was told last. So it is also told about pages that don't use `useSharedPage`. */
function followPages() {
  if (isFollowing) return
  isFollowing = true
  rootNavigation.addListener('state', tellWeChat)
  rootNavigation.addListener('options', tellWeChat)
}

/**
 * Sets what WeChat's own menu shares while this screen is shown. Without a `title`, for example while the
 * record is loading, the page is shared with the title of its header.
 *
 *     useSharedPage({ title: course?.courseName, description: course?.author })
 */
export function useSharedPage({ title, description, link, picture }: Partial<SharedPage>) {
  useFocusEffect(
    useCallback(() => {
      if (!title || !isWeChat()) return
      const page = { title, description, link, picture }
      currentPage = page
      tellWeChat()
      followPages()
      return () => {
        // The next page may have set its own already.
        if (currentPage === page) currentPage = {}
      }
    }, [title, description, link, picture]),
  )
}
