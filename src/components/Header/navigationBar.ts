import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { setNavigationBarButtons } from '@/platform/navigationBar'

/**
 * Light buttons at Android's bottom edge while a dark screen is shown. Light screens call nothing:
 * dark buttons are what every screen begins with and goes back to.
 */
export const useDarkNavigationBar = () =>
  useFocusEffect(
    useCallback(() => {
      setNavigationBarButtons('light')
      return () => setNavigationBarButtons('dark')
    }, []),
  )
