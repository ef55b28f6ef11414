import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Fields } from '@/utils/encodeFields'

export type PlatformPageProps = {
  /** The address of this very screen in the web build, such as "/Course/StudyReport". */
  path: string
  params?: Fields
  style?: StyleProp<ViewStyle>
  /** What the web build draws. */
  children?: ReactNode
}
