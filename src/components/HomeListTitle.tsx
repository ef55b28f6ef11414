import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native'
import type { IconName } from './Icon/icons'
import { IconButton } from './IconButton'
import { theme } from './theme'

type HomeListTitleProps = ViewProps & {
  /** The children are wider than the screen, and scroll sideways. */
  long?: boolean
  icon?: IconName
  /** What the icon's press does, for a screen reader. */
  iconLabel?: string
  iconPress?: () => void
}

/** The row over a list: its tabs, and a button at the end. */
export const HomeListTitle = ({
  children,
  long,
  icon,
  iconLabel = '',
  iconPress,
  style,
  ...props
}: HomeListTitleProps) => (
  <View {...props} style={[styles.row, style]}>
    {long ? (
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.scrolled}
      >
        {children}
      </ScrollView>
    ) : (
      children
    )}
    {icon && (
      <View>
        {long && <LinearGradient {...SHADE} style={styles.shade} />}
        <IconButton icon={icon} size={20} label={iconLabel} onPress={iconPress} />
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
  scrolled: { alignItems: 'center' },
  shade: { position: 'absolute', top: -6, bottom: -6, right: '100%', width: 24, marginRight: 12 },
})
