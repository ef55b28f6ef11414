/*
 * Lays out the controls over a picture that isn't in full screen. The bottom bar is a row in which
 * the timeline takes the width that the buttons leave. Both bars follow `areBarsShown`, so they
 * come and go together.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '../IconButton'
import { theme } from '../theme'
import { Bar, PlayButton, Timeline } from './bars'
import type { Player } from './usePlayer'

type ControlsProps = {
  player: Player
  areBarsShown: boolean
  /**
   * Gets a top bar of its own, for live videos only: a recording doesn't show it, even if it is
   * passed.
   */
  userCount?: ReactNode
  extra: ReactNode
  /**
   * Without it, the bottom bar has no button for full screen.
   */
  onEnterFullScreen?: () => void
}

/** The control bars, except in full screen. */
export const Controls = ({ player, areBarsShown, userCount, ...props }: ControlsProps) => (
  <>
    {player.isLive && userCount && (
      <Bar edge="top" isShown={areBarsShown} style={styles.top}>
        {userCount}
      </Bar>
    )}
    <Bar edge="bottom" isShown={areBarsShown} style={styles.bottom}>
      <PlayButton player={player} />
      <View style={styles.timeline}>
        <Timeline player={player} />
      </View>
      {props.extra}
      {props.onEnterFullScreen && (
        <IconButton
          icon="fullScreen"
          label="全屏"
          size={20}
          color={theme.white}
          onPress={props.onEnterFullScreen}
        />
      )}
    </Bar>
  </>
)

const styles = StyleSheet.create({
  // The page's header covers the top of the picture.
  top: { alignItems: 'flex-end', paddingTop: 46, paddingHorizontal: 14, paddingBottom: 20 },
  bottom: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 18,
    paddingTop: 4,
    paddingHorizontal: 14,
  },
  timeline: { flex: 1, flexDirection: 'row' },
})
