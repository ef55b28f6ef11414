/*
 * Draws a pressable label with an optional spinner and extra children. The size first yields a
 * shape, which `height` and `borderRadius` can override one by one. The colours follow from
 * `type`, then `disabled`, and the caller's `style` comes last, so it wins over all of them.
 * Blocking presses is left to `Touch`, which gets `disabled` but learns of `loading` only as a
 * busy state.
 */
import type { ReactNode } from 'react'
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { Touch, type TouchProps } from './Touch'
import { theme } from './theme'

export type ButtonProps = Omit<TouchProps, 'style' | 'children' | 'onPress'> & {
  label?: string
  type?: 'primary' | 'default'
  size?: 'mini'
  /**
   * Replaces the minimum height only, so a label that wraps can still make the button higher.
   */
  height?: number
  borderRadius?: number
  /** Shows a spinner. The button can still be pressed, unless it is `disabled`, too. */
  loading?: boolean
  /**
   * Takes no arguments: the press event is dropped, so a function with optional parameters can be
   * passed.
   */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  children?: ReactNode
}

export function Button({
  label,
  type,
  size,
  height,
  borderRadius,
  disabled,
  loading,
  onPress,
  style,
  labelStyle,
  children,
  ...props
}: ButtonProps) {
  const isPrimary = type === 'primary'
  const isMini = size === 'mini'
  // With `size="mini"` and `height={40}` this gives a minimum height of 40 and a radius of 6.
  // Because of `??`, a 0 counts as a value.
  const shape = {
    minHeight: height ?? (isMini ? 32 : 44),
    borderRadius: borderRadius ?? (isMini ? 6 : 8),
  }
  return (
    <Touch
      accessibilityState={{ disabled: !!disabled, busy: !!loading }}
      {...props}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={[
        styles.button,
        shape,
        isPrimary ? styles.primary : styles.plain,
        disabled && styles.disabled,
        style,
      ]}
    >
      <Text
        style={[
          styles.label,
          isPrimary && styles.primaryLabel,
          isMini && styles.miniLabel,
          labelStyle,
        ]}
      >
        {label}
      </Text>
      {loading && (
        <ActivityIndicator
          size={isMini ? 10 : 14}
          color={isPrimary ? theme.white : theme.primaryColor}
        />
      )}
      {children}
    </Touch>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 10,
  },
  primary: { backgroundColor: theme.primaryColor },
  plain: { backgroundColor: theme.white, borderWidth: 1, borderColor: theme.outline },
  disabled: { backgroundColor: theme.disabledColor },
  label: { ...theme.text.title, flexShrink: 1, color: '#72809F', textAlign: 'center' },
  primaryLabel: { color: theme.white, fontWeight: 'bold' },
  miniLabel: theme.text.small,
})
