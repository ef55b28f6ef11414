import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import type { Player } from './usePlayer'

/** Shows the new position while the user drags over the slider or the picture, and seeks when she lets go. */
export function useScrub(player: Player, isTurned: boolean) {
  const start = useRef({ place: 0, time: 0, secondsPerPoint: 0, oldPosition: 0 })

  /** If the player is rotated, its horizontal axis is the vertical one of the page. */
  const placeOf = ({ nativeEvent }: GestureResponderEvent) =>
    isTurned ? nativeEvent.pageY : nativeEvent.pageX
  const travelOf = (event: GestureResponderEvent) => placeOf(event) - start.current.place

  function timeAt(event: GestureResponderEvent) {
    const time = start.current.time + travelOf(event) * start.current.secondsPerPoint
    return Math.min(Math.max(time, 0), player.duration)
  }

  return {
    travelOf,
    /** The finger's movement is added to `time`, a position in the video. */
    begin(event: GestureResponderEvent, time: number, secondsPerPoint: number) {
      start.current = { place: placeOf(event), time, secondsPerPoint, oldPosition: player.position }
    },
    drag: (event: GestureResponderEvent) => player.drag(timeAt(event)),
    drop: (event: GestureResponderEvent) => player.seek(timeAt(event)),
    /** Called when the page takes over the gesture, to scroll. */
    cancel: () => player.seek(start.current.oldPosition),
  }
}
