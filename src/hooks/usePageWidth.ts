import { useWindowDimensions } from 'react-native'
import { createShared, useShared } from '@/utils/shared'

const COLUMN = 480
const isWhole = createShared(false)

/** How wide a page is, for what has to know: on a wide window the app is a column. */
export function usePageWidth() {
  const { width } = useWindowDimensions()
  return useShared(isWhole) ? width : Math.min(width, COLUMN)
}

/** A video in full screen takes the place beside the column as well, until the returned function is called. */
export function takeWholeWindow() {
  isWhole.set(true)
  return () => isWhole.set(false)
}
