import { lazy, Suspense } from 'react'
import { View } from 'react-native'
import type { SafeHtmlProps } from './types'

const Drawn = lazy(() => import('./Drawn'))

/** Draws HTML of the server: text, pictures, tables and links, and nothing that runs. */
export const SafeHtml = ({ html, style }: SafeHtmlProps) => (
  <View style={style}>
    <Suspense>
      <Drawn html={html} />
    </Suspense>
  </View>
)
