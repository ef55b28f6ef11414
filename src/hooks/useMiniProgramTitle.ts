import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { setMiniProgramTitle } from '@/platform/weChatBrowser'

/** While its screen is shown, a mini program around this page shares it under this title. */
export function useMiniProgramTitle(title?: string) {
  useFocusEffect(
    useCallback(() => {
      if (title) setMiniProgramTitle(title)
    }, [title]),
  )
}
