/*
 * Draws a notice as a tinted bar with an optional icon, the message, and an optional text button.
 * The message goes through `Ticker` unless scrolling is turned off, in which case it is cut to one
 * line. Without `danger` or `success`, the bar has the colours of a warning.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import { TextButton } from './TextButton'
import { Ticker } from './Ticker'
import { theme } from './theme'

type TipInfoProps = {
  msg?: string
  btnText?: string
  onPress?: () => void
  danger?: boolean
  success?: boolean
  /**
   * The icon is a check mark for `success`, and an alert otherwise.
   */
  isShowIcon?: boolean
  /**
   * `style` applies to the white box outside. `blockStyle` applies to the bar inside and comes
   * last, so it can replace the tint.
   */
  style?: StyleProp<ViewStyle>
  blockStyle?: StyleProp<ViewStyle>
  /** Moves the text across the bar, so that a long text fits on one line. */
  enableScroll?: boolean
}

/** A notice on one line, with an optional button. */
export function TipInfo({
  msg,
  btnText,
  onPress,
  danger,
  success,
  isShowIcon,
  style,
  blockStyle,
  enableScroll = true,
}: TipInfoProps) {
  // `danger` is tested first. The colour is shared by the icon and the button; the message stays
  // slate.
  const color = danger ? theme.red : success ? theme.primaryColor : theme.warnColor
  return (
    <View style={[styles.box, style]}>
      <View style={[styles.bar, danger && styles.danger, success && styles.success, blockStyle]}>
        {isShowIcon && <Icon name={success ? 'check' : 'alert'} size={16} color={color} />}
        <View style={styles.window}>
          {enableScroll ? (
            <Ticker text={msg} style={styles.text} />
          ) : (
            <Text numberOfLines={1} style={styles.text}>
              {msg}
            </Text>
          )}
        </View>
        {btnText && <TextButton text={btnText} style={{ color }} onPress={onPress} />}
      </View>
    </View>
  )
}

/**
 * The tints are translucent and lie on the white of `box`, so the page behind doesn't show
 * through. `window` takes the width that the icon and the button leave, and clips the moving text,
 * which starts outside it.
 */
const styles = StyleSheet.create({
  box: { width: '96%', borderRadius: 8, backgroundColor: theme.white, overflow: 'hidden' },
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    backgroundColor: 'rgba(255, 142, 79, 0.1)',
  },
  danger: { backgroundColor: 'rgba(255, 59, 29, 0.1)' },
  success: { backgroundColor: 'rgba(0, 203, 203, 0.1)' },
  window: { flex: 1, overflow: 'hidden' },
  text: { ...theme.text.small, color: theme.slate },
})
