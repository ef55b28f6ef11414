import { lazy, Suspense } from 'react'
import { View } from 'react-native'
import type { SafeHtmlProps } from './types'

const Drawn = lazy(() => import('./Drawn'))

/** Shows HTML from the server: its text, pictures, tables and links, but no scripts. */
export const SafeHtml = ({ html, style }: SafeHtmlProps) => (
  <View style={style}>
    <Suspense>
      <Drawn html={html} />
    </Suspense>
  </View>
)
