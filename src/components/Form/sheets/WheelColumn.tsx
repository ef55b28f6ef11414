import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import { theme } from '../../theme'
import type { WheelColumn as Column, WheelPath } from './wheel'

/** Five rows are visible, and the middle one is chosen. */
export const ROW_HEIGHT = 40
export const WHEEL_HEIGHT = 5 * ROW_HEIGHT
const EMPTY_ROWS = [0, 1]

type WheelColumnProps = Omit<Column, 'key'> & { onTurn: (value: WheelPath[number]) => void }

/**
 * One column of the wheel. The user can drag it, scroll it with a mouse wheel or the arrow keys, or press a
 * row. It always stops with a whole row in the middle.
 */
export function WheelColumn({ label, options, index, onTurn }: WheelColumnProps) {
  const scroller = useRef<ScrollView>(null)
  const row = useRef(index)
  const scrollEnd = useRef<ReturnType<typeof setTimeout>>(undefined)

  const show = (next: number, animated: boolean) =>
    scroller.current?.scrollTo({ y: next * ROW_HEIGHT, animated })

  /** Scrolls to a choice that another column has changed, but not while the user scrolls this column. */
  const align = useStableCallback(() => {
    if (scrollEnd.current || row.current === index) return
    row.current = index
    show(index, false)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: new options may move the chosen row.
  useEffect(align, [index, options])

  // Phones start at this `contentOffset`. Browsers ignore it, so the effect scrolls there.
  const [start] = useState({ x: 0, y: index * ROW_HEIGHT })
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ ...start, animated: false })
    return () => clearTimeout(scrollEnd.current)
  }, [start])

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    clearTimeout(scrollEnd.current)
    scrollEnd.current = setTimeout(() => {
      scrollEnd.current = undefined
      align()
    }, 150)
    const next = Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT)
    const option = options[next]
    if (next === row.current || !option) return
    // A list that became shorter scrolls by itself. The user has chosen nothing.
    const isShortened = row.current >= options.length
    row.current = next
    if (!isShortened) onTurn(option.value)
  }

  const text = options[index]?.label
  return (
    <ScrollView
      ref={scroller}
      style={styles.column}
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      pagingEnabled
      snapToInterval={ROW_HEIGHT}
      decelerationRate="fast"
      contentOffset={start}
      scrollEventThrottle={16}
      onScroll={follow}
      tabIndex={0}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      // Phones read `accessibilityValue`, browsers the `aria` props.
      accessibilityValue={{ text }}
      aria-valuetext={text}
      aria-valuenow={index}
      aria-valuemin={0}
      aria-valuemax={options.length - 1}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        show(index + (nativeEvent.actionName === 'increment' ? 1 : -1), true)
      }
    >
      {EMPTY_ROWS.map((line) => (
        <View key={`above ${line}`} style={styles.row} />
      ))}
      {options.map((option, line) => (
        <Text
          key={option.value}
          numberOfLines={1}
          allowFontScaling={false}
          style={[styles.row, styles.text]}
          onPress={() => show(line, true)}
        >
          {option.label}
        </Text>
      ))}
      {EMPTY_ROWS.map((line) => (
        <View key={`below ${line}`} style={styles.row} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, height: WHEEL_HEIGHT },
  row: { height: ROW_HEIGHT },
  text: {
    paddingHorizontal: 4,
    color: theme.black,
    fontSize: 18,
    lineHeight: ROW_HEIGHT,
    textAlign: 'center',
  },
})
