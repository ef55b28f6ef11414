import { LinearGradient } from 'expo-linear-gradient'
import type { ReactElement } from 'react'
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native'
import { theme } from './theme'

type HomeListTitleProps = ViewProps & {
  /** For children that may be wider than the screen: the row then scrolls. */
  long?: boolean
  /** Shown at the end of the row: an `IconButton` with an icon of 20 points. */
  button?: ReactElement
}

/** The row above a list, with its tabs and one button. */
export const HomeListTitle = ({ children, long, button, style, ...props }: HomeListTitleProps) => (
  <View {...props} style={[styles.row, style]}>
    {long ? (
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={styles.scrolled}
      >
        {children}
      </ScrollView>
    ) : (
      children
    )}
    {button && (
      <View>
        {long && <LinearGradient {...SHADE} style={styles.shade} />}
        {button}
      </View>
    )}
  </View>
)

/** Fades out the end of a scrolling row, beside the button. */
const SHADE = {
  colors: ['rgba(247, 248, 249, 0)', theme.backgroundColor],
  start: { x: 0, y: 0 },
  end: { x: 1, y: 0 },
  pointerEvents: 'none',
} as const

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
  },
  scroll: { flex: 1 },
  // Lets the user scroll the last tab out of the faded part.
  scrolled: { alignItems: 'center', paddingRight: 24 },
  shade: { position: 'absolute', top: -6, bottom: -6, right: '100%', width: 24, marginRight: 12 },
})
