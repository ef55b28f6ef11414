import { StyleSheet, View, type ViewProps } from 'react-native'
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context'
import { theme } from './theme'

export type BottomBarProps = ViewProps & { insets?: Pick<EdgeInsets, 'bottom'> }

/** The bar at the bottom of a screen, for its buttons. */
export function BottomBar({ insets, style, ...props }: BottomBarProps) {
  const screen = useSafeAreaInsets()
  const { bottom } = insets ?? screen
  return <View {...props} style={[styles.bar, { paddingBottom: bottom || 13 }, style]} />
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    // Stays at the bottom while the content above is missing.
    marginTop: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 13,
    paddingHorizontal: 20,
    backgroundColor: theme.white,
    boxShadow: '0 0 10px rgba(0, 0, 0, 0.06)',
    zIndex: 1,
  },
})
