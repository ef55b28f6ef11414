/*
 * Shows the position in a video and lets the viewer change it. Touches go through `useScrub`,
 * which gets the time under the finger and the seconds that one point stands for. Keys and screen
 * reader actions skip it and seek by fixed steps.
 */
import { useState } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { pageScroll } from '../pageScroll'
import { theme } from '../theme'
import { formatTime } from './formatTime'
import type { Player } from './usePlayer'
import { useScrub } from './useScrub'

/** The seconds to seek, by the action of a screen reader or the key of a keyboard. */
const STEPS: { [action in string]?: number } = {
  increment: 10,
  decrement: -10,
  ArrowRight: 10,
  ArrowLeft: -10,
}

export function Slider({ player, isTurned = false }: { player: Player; isTurned?: boolean }) {
  const { duration, position } = player
  // Stays 0 until the first layout. `grab` needs it to turn points into seconds.
  const [width, setWidth] = useState(0)
  const scrub = useScrub(player, isTurned)

  function grab(event: GestureResponderEvent) {
    const { locationX, locationY } = event.nativeEvent
    // With 600 seconds on 300 points, a point is 2 seconds, and a touch at 150 means 300 seconds.
    // In a turned player, the distance along the bar is read from `locationY`.
    const secondsPerPoint = duration / width
    scrub.begin(event, (isTurned ? locationY : locationX) * secondsPerPoint, secondsPerPoint)
    scrub.drag(event)
  }

  // Keys without an entry in `STEPS` arrive as undefined, become 0 and do nothing. The target
  // stays within the video: 10 back from second 4 gives 0.
  function step(seconds = 0) {
    if (seconds) player.seek(Math.min(Math.max(position + seconds, 0), duration))
  }
  const keyboard = {
    onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => step(STEPS[nativeEvent.key]),
  }

  // Refuses to give up the touch, so a scrolling parent can't take over a drag. The track ignores
  // touches because their location is relative to the touched view: on the thumb, it would be
  // counted from the thumb's edge.
  return (
    <View
      accessible
      role="slider"
      tabIndex={0}
      aria-label="播放进度"
      aria-valuemin={0}
      aria-valuemax={Math.round(duration)}
      aria-valuenow={Math.round(position)}
      aria-valuetext={formatTime(position)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(STEPS[nativeEvent.actionName])}
      {...keyboard}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={scrub.drag}
      onResponderRelease={scrub.drop}
      onResponderTerminate={scrub.cancel}
      style={styles.box}
    >
      <View style={styles.track} pointerEvents="none">
        <View style={[styles.played, { width: `${duration ? (position / duration) * 100 : 0}%` }]}>
          <Thumb />
        </View>
      </View>
    </View>
  )
}

/**
 * Centred on the end of the played part: half of its 12 points stick out on the right, and (12 -
 * 3) / 2 = 4.5 above the track.
 */
const Thumb = () => (
  <View style={styles.thumb}>
    <View style={styles.centre} />
  </View>
)

const styles = StyleSheet.create({
  box: { flex: 1, height: 40, justifyContent: 'center', ...pageScroll('none') },
  track: { height: 3, borderRadius: 1.5, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  played: { height: 3, borderRadius: 1.5, backgroundColor: theme.primaryColor },
  thumb: {
    position: 'absolute',
    right: -6,
    top: -4.5,
    width: 12,
    height: 12,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.primaryColor,
  },
  centre: { width: 6, height: 6, borderRadius: 3, backgroundColor: theme.white },
})
