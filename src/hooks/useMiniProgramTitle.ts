import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { setMiniProgramTitle } from '@/platform/weChatBrowser'

/** Each time the screen is shown, sets the title with which a WeChat mini program shares the page. */
export function useMiniProgramTitle(title?: string) {
  useFocusEffect(
    useCallback(() => {
      if (title) setMiniProgramTitle(title)
    }, [title]),
  )
}
