import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { setMiniProgramTitle } from '@/platform/weChatBrowser'

/** Sets the title under which a mini program shares this page, while the screen is shown. */
export function useMiniProgramTitle(title?: string) {
  useFocusEffect(
    useCallback(() => {
      if (title) setMiniProgramTitle(title)
    }, [title]),
  )
}
