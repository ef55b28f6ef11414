import type { RootScreens } from '@/routes/routes'

export type AppLaunchSlotProps = {
  type: 'Home' | 'Course'
  /** What leads to this page in the app: the arguments of its navigation. */
  navParams: [route: keyof RootScreens, params?: { screen: string; params?: object }]
}
