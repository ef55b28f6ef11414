import { Platform, type ScrollViewProps, StyleSheet, View } from 'react-native'
import { ScrollPage } from '../../ScrollPage'
import { theme } from '../../theme'

export type FormPageProps = ScrollViewProps & {
  /** For forms inside another scrolling page. */
  disableScrollView?: boolean
  /** The space below the last item. */
  paddingBottom?: number
}

export function FormPage({
  disableScrollView,
  paddingBottom = 0,
  children,
  ...props
}: FormPageProps) {
  const items = <View style={[STACKED, { paddingBottom }]}>{children}</View>
  if (disableScrollView) return <View {...props}>{items}</View>
  return (
    <ScrollPage
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      {...props}
      style={[styles.page, props.style]}
      contentContainerStyle={[STACKED, styles.content, props.contentContainerStyle]}
    >
      {items}
    </ScrollPage>
  )
}

/** With `display: flex`, browsers would lay out all items again for every letter that the user types. */
const STACKED = Platform.select({ web: { display: 'block' } as object })

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  content: { paddingHorizontal: 20 },
})
