import { useRef } from 'react'
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native'
import { pageScroll } from '../pageScroll'
import type { Player } from './usePlayer'
import { useScrub } from './useScrub'

/** Seconds for each point that a finger travels across the picture. */
const PACE = 0.2

type TouchAreaProps = { player: Player; isTurned: boolean; onTap: () => void }

/** The whole picture: a tap calls for the bars, a finger that moves on seeks. */
export function TouchArea({ player, isTurned, onTap }: TouchAreaProps) {
  const scrub = useScrub(player, isTurned)
  const hasMoved = useRef(false)

  function touch(event: GestureResponderEvent) {
    hasMoved.current = false
    scrub.begin(event, player.position, PACE)
    return false
  }

  function move(event: GestureResponderEvent) {
    if (Math.abs(scrub.travelOf(event)) > 5) hasMoved.current = true
    return hasMoved.current && player.canSeek
  }

  function tap() {
    // Every finger that leaves the picture presses it, wherever it has been.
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
