import type { AppLaunchSlotProps } from './types'

/** Only the web build offers to open the app. */
export const AppLaunchSlot = (_props: AppLaunchSlotProps) => null
