import { lazy, Suspense } from 'react'
import { View } from 'react-native'
import type { SafeHtmlProps } from './types'

const NativeHtml = lazy(() => import('./NativeHtml'))

/** Shows HTML from the server: its text, pictures, tables and links, but no scripts. */
export const SafeHtml = ({ html, style }: SafeHtmlProps) => (
  <View style={style}>
    <Suspense>
      <NativeHtml html={html} />
    </Suspense>
  </View>
)
