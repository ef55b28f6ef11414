import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { setNavigationBarButtons } from '@/platform/navigationBar'

/**
 * Gives Android's system buttons at the bottom a light colour while a dark screen is shown. Light screens
 * need no hook: the buttons are dark by default.
 */
export const useDarkNavigationBar = () =>
  useFocusEffect(
    useCallback(() => {
      setNavigationBarButtons('light')
      return () => setNavigationBarButtons('dark')
    }, []),
  )
