import type { ScrollView, View } from 'react-native'

/** The nearest `ScrollView` that contains this view. */
export function scrollerOf(part: View) {
  let around = part.parentElement
  while (around && !('getScrollResponder' in around)) around = around.parentElement
  return around && (around as typeof around & Pick<ScrollView, 'scrollTo'>)
}
