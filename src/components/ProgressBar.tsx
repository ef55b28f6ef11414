/*
 * Draws a rounded track and, inside it, a gradient whose width is the progress. The same rounded
 * number sets the width and is read out by screen readers.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { theme } from './theme'

type ProgressBarProps = {
  /** A fraction from 0 to 1, not from 0 to 100. */
  percent?: number
  /** The gradient, from left to right. */
  colors?: readonly [string, string]
  /** Applies to the track behind the progress. */
  style?: StyleProp<ViewStyle>
}

export function ProgressBar({ percent, colors = TEAL, style }: ProgressBarProps) {
  // Missing values and NaN count as 0, and the rest is limited to 0 to 1 before rounding: 0.256
  // gives 26, and 1.4 gives 100.
  const done = Math.round(Math.min(Math.max(percent || 0, 0), 1) * 100)
  return (
    <View
      role="progressbar"
      aria-label="进度"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={done}
      style={[styles.track, style]}
    >
      <LinearGradient
        colors={colors}
        start={START}
        end={END}
        style={[styles.done, { width: `${done}%` }]}
      />
    </View>
  )
}

const TEAL = ['#B4F3F3', theme.primaryColor] as const
/**
 * The equal `y` of both points makes the gradient run horizontally.
 */
const START = { x: 0, y: 0 }
const END = { x: 1, y: 0 }

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 6, overflow: 'hidden', backgroundColor: '#EBF4F5' },
  done: { height: '100%', borderRadius: 6 },
})
