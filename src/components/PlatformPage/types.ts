import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Fields } from '@/utils/encodeFields'

export type PlatformPageProps = {
  /** The address of this same screen in the web build, such as "/Course/StudyReport". */
  path: string
  params?: Fields
  style?: StyleProp<ViewStyle>
  /** Rendered by the web build only. */
  children?: ReactNode
}
