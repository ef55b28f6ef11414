import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { setNavigationBarButtons } from '@/platform/navigationBar'

/** Light buttons at Android's bottom edge while a dark screen is shown; all others have dark ones. */
export const useDarkNavigationBar = () =>
  useFocusEffect(
    useCallback(() => {
      setNavigationBarButtons('light')
      return () => setNavigationBarButtons('dark')
    }, []),
  )
