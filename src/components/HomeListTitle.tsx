import { LinearGradient } from 'expo-linear-gradient'
import type { ReactElement } from 'react'
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native'
import { theme } from './theme'

type HomeListTitleProps = ViewProps & {
  /** The children are wider than the screen, and scroll sideways. */
  long?: boolean
  /** At the end of the row: an `IconButton` of 20 points. */
  button?: ReactElement
}

/** The row over a list: its tabs, and what else there is to do with it. */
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

/** Where the scrolling row runs under the button. */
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
  // The last tab comes out from under the shade.
  scrolled: { alignItems: 'center', paddingRight: 24 },
  shade: { position: 'absolute', top: -6, bottom: -6, right: '100%', width: 24, marginRight: 12 },
})
