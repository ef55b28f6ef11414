import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import type { Player } from './usePlayer'

/** Moves a video by a finger, wherever that finger started. */
export function useScrub(player: Player, isTurned: boolean) {
  const start = useRef({ place: 0, time: 0, pace: 0, position: 0 })

  /** Along a picture that is drawn turned, a finger runs down the page. */
  const placeOf = ({ nativeEvent }: GestureResponderEvent) =>
    isTurned ? nativeEvent.pageY : nativeEvent.pageX
  const travelOf = (event: GestureResponderEvent) => placeOf(event) - start.current.place

  function timeAt(event: GestureResponderEvent) {
    const time = start.current.time + travelOf(event) * start.current.pace
    return Math.min(Math.max(time, 0), player.duration)
  }

  return {
    travelOf,
    /** The finger is down at `time`; each point of its way counts `pace` seconds. */
    begin(event: GestureResponderEvent, time: number, pace: number) {
      start.current = { place: placeOf(event), time, pace, position: player.position }
    },
    drag: (event: GestureResponderEvent) => player.drag(timeAt(event)),
    drop: (event: GestureResponderEvent) => player.seek(timeAt(event)),
    /** The page took the finger over, to scroll. */
    cancel: () => player.seek(start.current.position),
  }
}
