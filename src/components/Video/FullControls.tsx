/*
 * Lays out the controls in full screen: a top bar with the way out and the title, and a bottom bar
 * with the timeline and the buttons. Where the timeline goes depends on `player.canSeek`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IconButton } from '../IconButton'
import { theme } from '../theme'
import { Bar, PlayButton, Timeline } from './bars'
import type { Player } from './usePlayer'

type FullControlsProps = {
  player: Player
  areBarsShown: boolean
  /** The player is rotated by 90 degrees, for a phone that is held sideways. */
  isTurned: boolean
  title?: string
  extra: ReactNode
  onExit: () => void
}

/** The control bars in full screen. */
export function FullControls({
  player,
  areBarsShown,
  isTurned,
  title,
  ...props
}: FullControlsProps) {
  // These insets belong to the window, while the player may be rotated inside it, so the camera's
  // inset can be any of the four. The largest one is used on both sides: with 47, 0, 34 and 0, the
  // padding is 47, and without insets it is 20.
  const { top, right, bottom, left } = useSafeAreaInsets()
  // The phone's camera can be on the left or on the right of the picture.
  const side = { paddingHorizontal: Math.max(20, top, right, bottom, left) }

  // A video that can seek gets a timeline across the full width, above the buttons. Otherwise the
  // timeline sits beside the play button, and doesn't need `isTurned`.
  return (
    <>
      <Bar edge="top" isShown={areBarsShown} style={[styles.top, side]}>
        <IconButton icon="back" label="退出全屏" color={theme.white} onPress={props.onExit} />
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </Bar>
      <Bar edge="bottom" isShown={areBarsShown} style={[styles.bottom, side]}>
        {player.canSeek && (
          <View style={styles.timeline}>
            <Timeline player={player} isTurned={isTurned} />
          </View>
        )}
        <View style={styles.buttons}>
          <PlayButton player={player} />
          {!player.canSeek && <Timeline player={player} />}
          <View style={styles.extra}>{props.extra}</View>
        </View>
      </Bar>
    </>
  )
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingTop: 16, paddingBottom: 28 },
  title: { ...theme.text.large, flex: 1, color: theme.white },
  bottom: { paddingTop: 28, paddingBottom: 14 },
  timeline: { flexDirection: 'row' },
  buttons: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 18 },
  extra: { flex: 1, alignItems: 'flex-end' },
})
