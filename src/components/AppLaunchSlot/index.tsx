import type { AppLaunchSlotProps } from './types'

/** The web build offers to go on in the app. This is the app. */
export const AppLaunchSlot = (_props: AppLaunchSlotProps) => null
