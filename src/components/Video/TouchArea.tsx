/*
 * Tells taps from swipes on the picture. At the start of a touch, the outer view notes where it
 * began and leaves it to the Pressable; once the finger has travelled far enough and seeking is
 * allowed, the view takes the touch over and passes it to useScrub. The hasMoved flag links the
 * two, so that the end of a drag doesn't count as a tap.
 */
import { useRef } from 'react'
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native'
import { pageScroll } from '../pageScroll'
import type { Player } from './usePlayer'
import { useScrub } from './useScrub'

const SECONDS_PER_POINT = 0.2

type TouchAreaProps = { player: Player; isTurned: boolean; onTap: () => void }

/** Covers the picture: a tap shows or hides the control bars, and a swipe to the left or right seeks. */
export function TouchArea({ player, isTurned, onTap }: TouchAreaProps) {
  const scrub = useScrub(player, isTurned)
  const hasMoved = useRef(false)

  function touch(event: GestureResponderEvent) {
    hasMoved.current = false
    scrub.begin(event, player.position, SECONDS_PER_POINT)
    return false
  }

  function move(event: GestureResponderEvent) {
    // Up to 5 points count as a shaky tap; 6 make it a drag, and moving back to 3 doesn't undo
    // that.
    if (Math.abs(scrub.travelOf(event)) > 5) hasMoved.current = true
    // If the user can't seek, the Pressable keeps the touch, and only the flag stops tap from
    // toggling the bars.
    return hasMoved.current && player.canSeek
  }

  function tap() {
    // `onPress` also runs at the end of a drag.
    if (hasMoved.current) hasMoved.current = false
    else onTap()
  }

  return (
    <View
      style={isTurned ? styles.turned : styles.area}
      onStartShouldSetResponderCapture={touch}
      onMoveShouldSetResponderCapture={move}
      onResponderTerminationRequest={() => false}
      onResponderMove={scrub.drag}
      onResponderRelease={scrub.drop}
      onResponderTerminate={scrub.cancel}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="视频画面"
        accessibilityHint="显示或隐藏控制栏"
        style={StyleSheet.absoluteFill}
        onPress={tap}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, ...pageScroll('pan-y') },
  turned: { ...StyleSheet.absoluteFill, ...pageScroll('none') },
})
