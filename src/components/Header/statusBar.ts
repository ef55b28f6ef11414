/*
 * Sets the style of the status bar each time a screen gets focus. Losing focus restores nothing,
 * so the style stays.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StatusBar, type StatusBarStyle } from 'react-native'

export const useStatusBar = (style: StatusBarStyle) =>
  useFocusEffect(useCallback(() => StatusBar.setBarStyle(style), [style]))

export const useDarkStatusBar = () => useStatusBar('dark-content')

export const useLightStatusBar = () => useStatusBar('light-content')
