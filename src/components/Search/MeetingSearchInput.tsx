/*
 * A search row that opens from the right edge over its parent and closes again. `active` is what
 * the parent asks for, while `isShown` keeps the row mounted until the closing animation has
 * ended. Two animated values between 0 and 1 drive its width and opacity.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { usePageWidth } from '@/hooks/usePageWidth'
import { TextButton } from '../TextButton'
import { theme } from '../theme'
import { SearchField, type SearchFieldProps } from './SearchField'

type MeetingSearchInputProps = Omit<SearchFieldProps, 'autoFocus'> & {
  active: boolean
  onCancelPress: () => void
}

/** A search that slides over the row that contains it, such as the tabs of a list. */
export function MeetingSearchInput({ active, onCancelPress, ...props }: MeetingSearchInputProps) {
  const width = usePageWidth()
  const [isShown, setShown] = useState(active)
  const [extent] = useState(() => new Animated.Value(0))
  const [opacity] = useState(() => new Animated.Value(0))
  // Set during rendering, so the row is already mounted when the effect starts to open it. Closing
  // is left to the effect, which hides the row at the end.
  if (active && !isShown) setShown(true)

  useEffect(() => {
    const move = (value: Animated.Value, duration: number) =>
      Animated.timing(value, {
        toValue: active ? 1 : 0,
        duration,
        easing: Easing.out(Easing.exp),
        useNativeDriver: false,
      })
    const movement = Animated.parallel([
      move(extent, active ? 300 : 500),
      move(opacity, active ? 200 : 300),
    ])
    movement.start(({ finished }) => {
      // A stopped movement reports `finished` as false, so a search that is opened again while it
      // closes isn't hidden.
      if (finished && !active) setShown(false)
    })
    return () => movement.stop()
  }, [active, extent, opacity])

  if (!isShown) return null
  // The content keeps the full page width and the window clips it: halfway on a page of 390
  // points, its right 195 points are visible.
  return (
    <Animated.View style={[styles.window, { opacity, width: Animated.multiply(extent, width) }]}>
      <View style={[styles.content, { width }]}>
        <SearchField hasButton={false} autoFocus {...props} />
        <TextButton text="取消" style={styles.cancel} onPress={onCancelPress} />
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  window: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    zIndex: 1,
    overflow: 'hidden',
    backgroundColor: theme.backgroundColor,
  },
  content: {
    flex: 1,
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
  },
  cancel: { ...theme.text.normal, color: theme.slate },
})
