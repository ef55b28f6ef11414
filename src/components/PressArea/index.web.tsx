import type { Ref } from 'react'
import {
  type GestureResponderEvent,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native'
import type { PressAreaProps } from './types'

/**
 * In browsers, `Pressable` re-renders when a finger lifts and when the focus changes, which delays the result
 * of a tap. Here, the attribute `data-pressed` dims the area instead: `public/index.html` contains its style.
 */
export function PressArea({ ref, disabled, style, ...props }: PressAreaProps) {
  const { onPress, onLongPress, onPressIn, onPressOut, ...others } = props
  return (
    <TouchableWithoutFeedback
      ref={ref as Ref<never>}
      disabled={!!disabled}
      onPress={onPress ?? undefined}
      onLongPress={onLongPress ?? undefined}
      onPressIn={(event) => {
        if (onPress) dim(event)
        onPressIn?.(event)
      }}
      onPressOut={(event) => {
        undim()
        onPressOut?.(event)
      }}
    >
      <View {...others} style={[disabled ? styles.disabled : styles.enabled, style]} />
    </TouchableWithoutFeedback>
  )
}

/** Only one area is pressed at a time. */
let dimmed: Element | undefined

function dim({ currentTarget }: GestureResponderEvent) {
  dimmed = currentTarget as unknown as Element
  dimmed.setAttribute('data-pressed', '')
}

const undim = () => dimmed?.removeAttribute('data-pressed')

const styles = StyleSheet.create({
  enabled: { cursor: 'pointer', touchAction: 'manipulation' } as ViewStyle,
  // Presses go through to the area below.
  disabled: { pointerEvents: 'box-none' },
})
