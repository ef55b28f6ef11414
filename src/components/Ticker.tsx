/*
 * Moves a line of text through its window in an endless loop. One animated value runs from 0 to 1,
 * and the two measured widths turn it into a position.
 */
import { useEffect, useState } from 'react'
import {
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native'
import { endless } from './nativeDriver'

/**
 * The milliseconds for one pass, whatever the length, so a longer text moves faster.
 */
const ROUND = 10_000

/** A line of text that moves from right to left, again and again. */
export function Ticker({ text, style }: { text?: string; style?: StyleProp<TextStyle> }) {
  const [progress] = useState(() => new Animated.Value(0))
  const [windowWidth, setWindowWidth] = useState(0)
  const [textWidth, setTextWidth] = useState(0)

  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: ROUND,
        easing: Easing.linear,
        ...endless,
      }),
    )
    run.start()
    return () => run.stop()
  }, [progress])

  // The text starts just beyond the right edge and ends just beyond the left one. With a window of
  // 300 and a text of 500, it goes from 300 to -500. Until both are measured, the widths count as
  // 0.
  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [windowWidth, -textWidth],
  })
  return (
    <View onLayout={(event) => setWindowWidth(event.nativeEvent.layout.width)}>
      <Animated.View
        onLayout={(event) => setTextWidth(event.nativeEvent.layout.width)}
        style={[styles.ticker, { transform: [{ translateX }] }]}
      >
        <Text numberOfLines={1} style={style}>
          {text}
        </Text>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  // As wide as the text, even if that is wider than the screen.
  ticker: { alignSelf: 'flex-start', width: 'auto', minWidth: 'auto' },
})
