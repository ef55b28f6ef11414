/*
 * Draws a pressable strip with an icon, a text and an arrow on a gradient that runs from left to
 * right. The caller supplies the content, and the remaining props, such as `onPress`, go to the
 * outer `Touch`.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { Icon } from '../Icon'
import type { IconName } from '../Icon/icons'
import { Touch, type TouchProps } from '../Touch'
import { theme } from '../theme'

/**
 * `style` is narrowed to a plain view style and comes after the margins, so a caller can override
 * them.
 */
export type BannerProps = Omit<TouchProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>
}

type Content = {
  icon: IconName
  text: string
  color: string
  background: readonly [string, string]
}

/** A narrow banner that leads to another page. */
export const Banner = ({
  icon,
  text,
  color,
  background,
  style,
  ...props
}: BannerProps & Content) => (
  <Touch role="link" style={[styles.margins, style]} {...props}>
    <LinearGradient
      colors={background}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.strip}
    >
      <Icon name={icon} size={20} color={color} />
      <Text style={[styles.text, { color }]}>{text}</Text>
      <Icon name="forward" size={12} color={color} />
    </LinearGradient>
  </Touch>
)

/**
 * `flex: 1` with `minWidth: 0` makes a long text wrap instead of pushing the arrow out, and
 * `minHeight` lets the strip grow with it.
 */
const styles = StyleSheet.create({
  margins: { marginVertical: 10 },
  strip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 12,
  },
  text: { ...theme.text.normal, flex: 1, minWidth: 0, fontWeight: 'bold' },
})
