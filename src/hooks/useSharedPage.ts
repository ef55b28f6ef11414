import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import type { SharedPage } from '@/platform/weChat'
import { weiXinShare } from '@/platform/weChatBrowser'

/**
 * While its screen is shown, WeChat's own menu shares this page under this title. Without a title,
 * as before the record of a page has come, nothing changes.
 *
 *     useSharedPage({ title: course?.courseName, description: course?.author })
 */
export function useSharedPage({ title, description, link, picture }: Partial<SharedPage>) {
  useFocusEffect(
    useCallback(() => {
      if (!title) return
      // The browser's address, for which the server signs, follows the navigation a moment later.
      const timer = setTimeout(() => weiXinShare({ title, description, link, picture }), 300)
      return () => clearTimeout(timer)
    }, [title, description, link, picture]),
  )
}
