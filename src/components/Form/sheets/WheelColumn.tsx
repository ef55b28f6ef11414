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

/** Five rows are in view; the middle one is chosen. */
export const ROW = 40
export const VIEW = 5 * ROW
const MARGIN = [0, 1]

type WheelColumnProps = Omit<Column, 'key'> & { onTurn: (value: WheelPath[number]) => void }

/**
 * One column of the wheel: a list that rests on whole rows. A finger drags it, a mouse wheel and
 * the arrow keys move it, and a press on a row brings that row to the middle.
 */
export function WheelColumn({ label, options, index, onTurn }: WheelColumnProps) {
  const scroller = useRef<ScrollView>(null)
  const row = useRef(index)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)

  const show = (next: number, animated: boolean) =>
    scroller.current?.scrollTo({ y: next * ROW, animated })

  /** Follows a choice that another column has changed, but never fights with the user's hand. */
  const align = useStableCallback(() => {
    if (rest.current || row.current === index) return
    row.current = index
    show(index, false)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the row may have moved.
  useEffect(align, [index, options])

  // Phones start here; a browser, which doesn't know `contentOffset`, is brought here.
  const [start] = useState({ x: 0, y: index * ROW })
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ ...start, animated: false })
    return () => clearTimeout(rest.current)
  }, [start])

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    clearTimeout(rest.current)
    rest.current = setTimeout(() => {
      rest.current = undefined
      align()
    }, 150)
    const next = Math.round(nativeEvent.contentOffset.y / ROW)
    const option = options[next]
    if (next === row.current || !option) return
    // A list that became shorter moves by itself; that is nobody's choice.
    const isPushed = row.current >= options.length
    row.current = next
    if (!isPushed) onTurn(option.value)
  }

  const text = options[index]?.label
  return (
    <ScrollView
      ref={scroller}
      style={styles.column}
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      pagingEnabled
      snapToInterval={ROW}
      decelerationRate="fast"
      contentOffset={start}
      scrollEventThrottle={16}
      onScroll={follow}
      tabIndex={0}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      // Phones read the first of these, browsers the others.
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
      {MARGIN.map((line) => (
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
      {MARGIN.map((line) => (
        <View key={`below ${line}`} style={styles.row} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, height: VIEW },
  row: { height: ROW },
  text: {
    paddingHorizontal: 4,
    color: theme.black,
    fontSize: 18,
    lineHeight: ROW,
    textAlign: 'center',
  },
})
