/*
 * Wraps a page's content in a dark scroll view and switches the navigation bar through a hook.
 */
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native'
import { useDarkNavigationBar } from '@/components/Header/navigationBar'
import { theme } from '@/components/theme'

export function DarkPage(props: ScrollViewProps) {
  useDarkNavigationBar()
  // The props come last, so a caller's `style` or `contentContainerStyle` replaces the default
  // instead of being merged with it.
  return <ScrollView style={styles.page} contentContainerStyle={styles.content} {...props} />
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.dark },
  content: { gap: 20, padding: 20, paddingBottom: 40 },
})
