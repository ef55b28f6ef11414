import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import { theme } from '../theme'
import type { RefreshControlProps } from './types'

/** How far the list can be pulled down. It stays there while it loads. */
const ROOM = 56
/** A finger may move this far during a tap. Such a movement must not pull the list. */
const TAP_DISTANCE = 6

/** Refreshes a list when the user pulls it down. Browsers don't do this themselves. */
export function RefreshControl({ refreshing, onRefresh, children }: RefreshControlProps) {
  const box = useRef<View>(null)
  const [pulled, setPulled] = useState(0)
  const refresh = useStableCallback(onRefresh)

  useEffect(() => {
    const element = box.current as unknown as HTMLElement
    let start: number | undefined
    let distance = 0

    function begin({ touches }: TouchEvent) {
      const isAtTop = element.lastElementChild?.scrollTop === 0
      start = isAtTop ? touches[0]?.clientY : undefined
    }
    function pull(event: TouchEvent) {
      if (start === undefined) return
      const way = (event.touches[0]?.clientY ?? 0) - start
      if (!distance && way > 0 && way <= TAP_DISTANCE) return
      distance = Math.min(way / 2, ROOM)
      // If the finger moves up first, the user scrolls. The rest of this touch doesn't refresh the list.
      if (distance <= 0) start = undefined
      else event.preventDefault()
      setPulled(Math.max(distance, 0))
    }
    function end() {
      if (distance === ROOM) refresh()
      distance = 0
      setPulled(0)
    }
    element.addEventListener('touchstart', begin, { passive: true })
    // React's own listeners are passive, so they can't stop the browser from moving the whole page.
    element.addEventListener('touchmove', pull, { passive: false })
    element.addEventListener('touchend', end)
    element.addEventListener('touchcancel', end)
    return () => {
      element.removeEventListener('touchstart', begin)
      element.removeEventListener('touchmove', pull)
      element.removeEventListener('touchend', end)
      element.removeEventListener('touchcancel', end)
    }
  }, [refresh])

  const height = refreshing ? ROOM : pulled
  return (
    <View ref={box} style={styles.box}>
      {height > 0 && (
        <View style={[styles.room, { height }]}>
          <ActivityIndicator color={theme.primaryColor} />
        </View>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  room: { justifyContent: 'center', overflow: 'hidden' },
})
