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
 * In a browser, `Pressable` is drawn anew when a finger lifts, when it gets the focus and when it loses
 * it: a tap would wait for that before it shows what it has done. Here the page's own style dims it.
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

/** There is only one at a time. */
let dimmed: Element | undefined

function dim({ currentTarget }: GestureResponderEvent) {
  dimmed = currentTarget as unknown as Element
  dimmed.setAttribute('data-pressed', '')
}

const undim = () => dimmed?.removeAttribute('data-pressed')

const styles = StyleSheet.create({
  enabled: { cursor: 'pointer', touchAction: 'manipulation' } as ViewStyle,
  // What lies under it can be pressed.
  disabled: { pointerEvents: 'box-none' },
})
