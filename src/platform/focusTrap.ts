import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Phones keep the focus inside by `accessibilityViewIsModal`. */
export const useFocusTrap = (_ref: RefObject<View | null>) => {}
