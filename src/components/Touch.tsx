import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native'
import { useHasLeft } from '@/hooks/useHasLeft'
import { PressArea } from './PressArea'
import type { PressAreaProps } from './PressArea/types'
import { exceptSecondTap } from './secondTap'

export type TouchProps = PressAreaProps & {
  /** It fills its place in a table: whoever misses it means its neighbour. */
  isCell?: boolean
}

/**
 * Anything that can be pressed, and shows that it is. `role="link"` says to a screen reader that it
 * leads to another page.
 */
export function Touch({ style, isCell, children, onPress, ...props }: TouchProps) {
  const hasLeft = useHasLeft()

  /** A slow phone still shows the page that she has left, under the finger that taps again. */
  function press(event: GestureResponderEvent) {
    if (!hasLeft()) onPress?.(event)
  }

  return (
    <PressArea
      role={onPress ? 'button' : undefined}
      {...props}
      onPress={onPress && exceptSecondTap(press)}
      style={[!!onPress && styles.solid, style]}
    >
      {!isCell && <View style={styles.reach} />}
      {children}
    </PressArea>
  )
}

const styles = StyleSheet.create({
  // In a browser, two taps would select a word. React Native's types know it of texts only.
  solid: { userSelect: 'none' } as ViewStyle,
  // A finger needs 44 points, however small a thing is to look at; browsers know no `hitSlop`.
  reach: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: '100%',
    height: '100%',
    minWidth: 44,
    minHeight: 44,
    transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
  },
})
