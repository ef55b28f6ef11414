import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { hasNativeDriver } from '../nativeDriver'

type SlideProps = {
  isShown: boolean
  /** Where the movement begins: the distance from the final position, in points. */
  from: { x?: number; y?: number }
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Slides its children in and out. They aren't rendered while they are out. */
export function Slide({ isShown, from: { x = 0, y = 0 }, style, children }: SlideProps) {
  const [away] = useState(() => new Animated.Value(isShown ? 0 : 1))
  const [isOut, setOut] = useState(!isShown)
  if (isShown && isOut) setOut(false)

  useEffect(() => {
    const movement = Animated.timing(away, {
      toValue: isShown ? 0 : 1,
      duration: 300,
      easing: Easing.out(Easing.exp),
      useNativeDriver: hasNativeDriver,
    })
    movement.start(({ finished }) => finished && setOut(!isShown))
    return () => movement.stop()
  }, [away, isShown])

  if (isOut) return null
  const opacity = Animated.subtract(1, away)
  const transform = [
    { translateX: Animated.multiply(away, x) },
    { translateY: Animated.multiply(away, y) },
  ]
  return <Animated.View style={[style, { opacity, transform }]}>{children}</Animated.View>
}
