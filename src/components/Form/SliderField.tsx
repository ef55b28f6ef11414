import { useRef, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native'
import { pageScroll } from '../pageScroll'
import { theme } from '../theme'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps } from './field'

type SliderFieldProps = FormFieldProps<number> & { min?: number; max?: number; step?: number }

export function SliderField({ min = 0, max = 10, step = 1, ...props }: SliderFieldProps) {
  const { input, label, required } = props
  const [width, setWidth] = useState(1)
  const shown = input.value === '' ? (required ? min : undefined) : Number(input.value)
  const value = shown ?? min
  const range = Math.max(max - min, step)
  const share = (value - min) / range

  function store(wanted: number) {
    const stepped = min + Math.round((wanted - min) / step) * step
    // Steps of 0.1 add up to 0.30000000000000004.
    const next = Number(Math.min(max, Math.max(min, stepped)).toFixed(6))
    if (next !== input.value) input.onChange(next)
  }

  // Where the touch began. The user may only want to scroll the page, so the value doesn't change before the
  // finger moves sideways or is lifted.
  const start = useRef({ place: 0, pageX: 0, isDragging: false })

  function follow({ nativeEvent: { pageX } }: GestureResponderEvent) {
    const distance = pageX - start.current.pageX
    if (Math.abs(distance) > 4) start.current.isDragging = true
    if (start.current.isDragging) slideTo(start.current.place + distance)
  }
  const slideTo = (place: number) => store(min + (place / width) * range)

  const valuesAfter: { [action in string]?: number } = {
    increment: value + step,
    decrement: value - step,
    ArrowRight: value + step,
    ArrowLeft: value - step,
  }
  function move(action: string) {
    const next = valuesAfter[action]
    if (next !== undefined) store(next)
  }
  const keyboard = {
    onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => move(nativeEvent.key),
  }

  return (
    <FieldBlock {...props} markAfter>
      <View
        role="slider"
        accessible
        tabIndex={0}
        aria-label={label}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        aria-valuetext={shown === undefined ? '未选择' : `${value}`}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => move(nativeEvent.actionName)}
        {...keyboard}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - THUMB)}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => !start.current.isDragging}
        onResponderGrant={({ nativeEvent: { locationX, pageX } }) => {
          start.current = { place: locationX - THUMB / 2, pageX, isDragging: false }
        }}
        onResponderMove={follow}
        onResponderRelease={() => {
          if (!start.current.isDragging) slideTo(start.current.place)
        }}
        style={styles.line}
      >
        <View style={styles.track}>
          <View style={[styles.filled, { width: `${share * 100}%` }]} />
        </View>
        <View style={[styles.thumb, { left: share * width }]}>
          <Text allowFontScaling={false} style={styles.value}>
            {shown}
          </Text>
        </View>
      </View>
    </FieldBlock>
  )
}

const THUMB = 32

const styles = StyleSheet.create({
  line: { height: 44, justifyContent: 'center', ...pageScroll('pan-y') },
  track: {
    height: 4,
    marginHorizontal: THUMB / 2,
    borderRadius: 2,
    backgroundColor: theme.line,
    pointerEvents: 'none',
  },
  filled: { height: 4, borderRadius: 2, backgroundColor: theme.primaryColor },
  thumb: {
    position: 'absolute',
    minWidth: THUMB,
    height: THUMB,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: THUMB / 2,
    backgroundColor: theme.primaryColor,
    pointerEvents: 'none',
  },
  value: { ...theme.text.small, color: theme.white, fontWeight: 'bold' },
})
