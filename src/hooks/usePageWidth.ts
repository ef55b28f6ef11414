import { useWindowDimensions } from 'react-native'
import { createShared, useShared } from '@/utils/shared'

const COLUMN_WIDTH = 480
const takesWholeWindow = createShared(false)

/** The width of a page. In a wide window, the app is only a column. */
export function usePageWidth() {
  const { width } = useWindowDimensions()
  return useShared(takesWholeWindow) ? width : Math.min(width, COLUMN_WIDTH)
}

/** For a video in full screen: pages are as wide as the window until the returned function is called. */
export function takeWholeWindow() {
  takesWholeWindow.set(true)
  return () => takesWholeWindow.set(false)
}
