/*
 * Builds the parts that the control bars have in common: a shaded strip that slides in at an edge,
 * the play button and the timeline. The parts defined here keep no state: they draw what the
 * player holds, and pass presses back to it.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { IconButton } from '../IconButton'
import { theme } from '../theme'
import { formatTime } from './formatTime'
import { Slide } from './Slide'
import { Slider } from './Slider'
import type { Player } from './usePlayer'

/* Shared by `Controls` and `FullControls`. */

type BarProps = {
  edge: 'top' | 'bottom'
  isShown: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

const SHADE = ['rgba(0, 0, 0, 0.7)', 'rgba(0, 0, 0, 0)'] as const

/**
 * The gradient starts at the given edge, so both bars are dark at the border of the picture and
 * clear towards its middle.
 */
export const Bar = ({ edge, isShown, style, children }: BarProps) => (
  <Slide
    isShown={isShown}
    from={{ y: edge === 'top' ? -80 : 80 }}
    style={[styles.bar, { [edge]: 0 }]}
  >
    <LinearGradient
      colors={SHADE}
      start={{ x: 0, y: edge === 'top' ? 0 : 1 }}
      end={{ x: 0, y: edge === 'top' ? 1 : 0 }}
      style={style}
    >
      {children}
    </LinearGradient>
  </Slide>
)

/**
 * Icon and label name what a press will do, not the present state. The small and the large button
 * both spread this result, so they agree.
 */
export const playOrPause = ({ isPaused, setPaused }: Player) =>
  ({
    icon: isPaused ? 'play' : 'pause',
    label: isPaused ? '播放' : '暂停',
    onPress: () => setPaused(!isPaused),
  }) as const

/**
 * After a failure, the button in the middle offers a retry instead.
 */
export const PlayButton = ({ player }: { player: Player }) =>
  !player.hasFailed && <IconButton size={20} color={theme.white} {...playOrPause(player)} />

/** Shows the position on a slider, or as a text if the user can't seek. */
export function Timeline({ player, isTurned }: { player: Player; isTurned?: boolean }) {
  const { isLive, canSeek, position, duration } = player
  // Has to come first: canSeek is false for a live stream too, and an infinite duration would read
  // "Infinity:NaN".
  if (isLive) {
    return (
      <View style={styles.live}>
        <View style={styles.dot} />
        <Time>直播</Time>
      </View>
    )
  }
  // Also the case after a failure. At 42 of 300 seconds, it reads "00:42 / 05:00".
  if (!canSeek) return <Time>{`${formatTime(position)} / ${formatTime(duration)}`}</Time>
  return (
    <View style={styles.slider}>
      <Time>{formatTime(position)}</Time>
      <Slider player={player} isTurned={isTurned} />
      <Time>{formatTime(duration)}</Time>
    </View>
  )
}

const Time = ({ children }: { children: string }) => (
  <Text numberOfLines={1} maxFontSizeMultiplier={1.5} style={styles.time}>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0 },
  slider: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 14 },
  time: { ...theme.text.small, color: theme.white, fontVariant: ['tabular-nums'] },
  live: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: theme.primaryColor },
})
