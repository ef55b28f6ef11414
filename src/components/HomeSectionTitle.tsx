/*
 * Renders the heading of a section with a short coloured bar before it. `color` changes only the
 * text, not the bar. The caller's `style` comes after the default one of the row, so it can
 * override it.
 */
import { StyleSheet, Text, View, type ViewProps } from 'react-native'
import { theme } from './theme'

type HomeSectionTitleProps = ViewProps & {
  label: string
  /** For pages with a dark background. */
  color?: string
}

export const HomeSectionTitle = ({ label, color, style, ...props }: HomeSectionTitleProps) => (
  <View {...props} style={[styles.row, style]}>
    <View style={styles.bar} />
    <Text role="heading" style={[styles.label, color && { color }]}>
      {label}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  bar: { width: 3, height: 15, borderRadius: 2, backgroundColor: theme.primaryColor },
  label: {
    ...theme.text.large,
    flexShrink: 1,
    minWidth: 0,
    color: theme.black,
    fontWeight: 'bold',
  },
})
