/*
 * Draws the shared search field in its light look on a gradient, with a cancel button beside it.
 * Except for `onCancel`, the props go on to `SearchField`, which keeps the text.
 */
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { GradientBackground } from '../GradientBackground'
import { TextButton } from '../TextButton'
import { theme } from '../theme'
import { SearchField, type SearchFieldProps } from './SearchField'

/** The coloured header of a search page. */
export function SearchHeader({ onCancel, ...props }: SearchFieldProps & { onCancel: () => void }) {
  // The gradient reaches behind the status bar while the field stays below it: an inset of 44
  // gives a top padding of 64.
  const { top } = useSafeAreaInsets()
  return (
    <GradientBackground style={[styles.header, { paddingTop: top + 20 }]}>
      <SearchField isLight {...props} />
      <TextButton text="取消" style={styles.cancel} onPress={onCancel} />
    </GradientBackground>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 20 },
  cancel: { ...theme.text.normal, color: theme.white },
})
