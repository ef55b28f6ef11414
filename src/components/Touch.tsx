import { NavigationContext } from '@react-navigation/native'
import { use } from 'react'
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native'
import { useHasLeft } from '@/hooks/useHasLeft'
import { PressArea } from './PressArea'
import type { PressAreaProps } from './PressArea/types'
import { exceptStrayTap } from './strayTap'

export type TouchProps = PressAreaProps & {
  /** For cells of a table: the area that can be pressed isn't enlarged, as it would cover the next cell. */
  isCell?: boolean
}

/**
 * Any part that can be pressed. It dims while it is pressed, and is large enough for a finger. Use
 * `role="link"` if it opens another page.
 */
export function Touch({ style, isCell, children, onPress, ...props }: TouchProps) {
  const hasLeft = useHasLeft()
  const isOnPage = !!use(NavigationContext)

  /** A slow phone still shows a page that the user has left. Another tap there must do nothing. */
  function press(event: GestureResponderEvent) {
    if (!hasLeft()) onPress?.(event)
  }

  return (
    <PressArea
      role={onPress ? 'button' : undefined}
      {...props}
      onPress={onPress && exceptStrayTap(press, isOnPage)}
      style={[!!onPress && styles.noSelection, style]}
    >
      {!isCell && <View style={styles.reach} />}
      {children}
    </PressArea>
  )
}

const styles = StyleSheet.create({
  // In browsers, a double tap would select a word. React Native's types allow this style for texts only.
  noSelection: { userSelect: 'none' } as ViewStyle,
  // A finger needs 44 points, even for a small icon. Browsers don't support `hitSlop`.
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
