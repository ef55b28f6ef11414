/*
 * Shows a draggable bubble with the elapsed time while a visit is recorded. It subscribes to the
 * shared recording state in `runtime` and changes nothing there.
 */
import { useEffect, useState, useSyncExternalStore } from 'react'
import { Animated, StyleSheet, Text, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { navigateToPlusOrderDetail } from '@/routes/rootNavigation'
import { splitTime } from '@/utils/splitTime'
import { getRealtimeAudioRuntime, subscribeRealtimeAudioRuntime } from './runtime'
import { useDrag } from './useDrag'

/** Shows on every screen that a visit is being recorded. A press opens its order. */
export function RealtimeAudioFloat() {
  // `updateRuntime` replaces the state object at each change. React compares the objects, so a
  // change made in place wouldn't be shown.
  const { session, isJoined } = useSyncExternalStore(
    subscribeRealtimeAudioRuntime,
    getRealtimeAudioRuntime,
  )
  // The session outlives an interruption, so `isJoined` is needed to hide the bubble while the
  // connection is lost.
  return isJoined && session ? <Bubble {...session} /> : null
}

type BubbleProps = { orderId: string; startedAt: number }

function Bubble({ orderId, startedAt }: BubbleProps) {
  const { place, panHandlers, onLayout } = useDrag()
  // The layer covers the screen, but `box-none` lets touches beside the bubble reach the page
  // below.
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      <Animated.View {...panHandlers} onLayout={onLayout} style={[styles.place, place]}>
        <Touch style={styles.bubble} onPress={() => navigateToPlusOrderDetail(orderId)}>
          <View style={styles.dot} />
          <View>
            <Text style={styles.text}>录音中</Text>
            <Elapsed since={startedAt} />
          </View>
        </Touch>
      </Animated.View>
    </View>
  )
}

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** Formats a duration in milliseconds: "00:02:05". The hours can exceed 24. */
export function formatElapsed(elapsed: number): string {
  // A start later than the current time gives 0 instead of a negative duration.
  const seconds = Math.max(0, Math.floor(elapsed / 1000))
  const rest = splitTime(seconds)
  // The hours come from the total, so they run on after a day: 360,000 seconds give 100.
  return [Math.floor(seconds / 3600), rest.minutes, rest.seconds].map(twoDigits).join(':')
}

function Elapsed({ since }: { since: number }) {
  const [now, setNow] = useState(() => Date.now())
  useEffect(() => {
    // The timer only triggers a render. The duration is computed from the clock, so late ticks
    // cause no drift.
    const timer = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(timer)
  }, [])
  return <Text style={styles.text}>{formatElapsed(now - since)}</Text>
}

const styles = StyleSheet.create({
  layer: { pointerEvents: 'box-none' },
  place: { position: 'absolute' },
  bubble: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: theme.red,
    boxShadow: '0 4px 12px rgba(255, 59, 29, 0.3)',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.white },
  text: { ...theme.text.small, color: theme.white, fontVariant: ['tabular-nums'] },
})
