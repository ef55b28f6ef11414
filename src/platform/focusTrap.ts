import type { RefObject } from 'react'
import type { View } from 'react-native'

/** On phones, `accessibilityViewIsModal` keeps the focus inside the open panel. */
export const useFocusTrap = (_ref: RefObject<View | null>) => {}
