import type { RootScreens } from '@/routes/routes'

export type AppLaunchSlotProps = {
  type: 'Home' | 'Course'
  /** The arguments of `navigate` that open this page in the app. */
  navParams: [route: keyof RootScreens, params?: { screen: string; params?: object }]
}
