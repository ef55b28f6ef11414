import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'
import type { DayEntry } from '@/services/schedule/weeks'

type DayCellMarksProps = { markList?: DayEntry[]; hasWish: boolean; isSelected: boolean }

/** Under the number of a day: the nurse's shifts, and a dot if she has a wish for that day. */
export function DayCellMarks({ markList = [], hasWish, isSelected }: DayCellMarksProps) {
  const isNarrow = usePageWidth() < 360
  return (
    <>
      {hasWish && (
        <View role="img" aria-label="有期望" style={[styles.dot, isSelected && styles.whiteDot]} />
      )}
      {markList.slice(0, 2).map(({ name, color }, line) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: the index is the line
          key={line}
          numberOfLines={1}
          style={[
            styles.name,
            { color: color || '#979797' },
            (name.length > 4 || isNarrow) && styles.smallName,
            name.length > 4 && isNarrow && styles.tinyName,
            isSelected && styles.selected,
          ]}
        >
          {name}
        </Text>
      ))}
    </>
  )
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 5,
    height: 5,
    borderRadius: 2.5,
    backgroundColor: theme.red,
  },
  whiteDot: { backgroundColor: theme.white },
  // Four characters fit into a cell.
  name: { maxWidth: '100%', fontSize: 12, lineHeight: 14 },
  smallName: { fontSize: 10, lineHeight: 12 },
  tinyName: { fontSize: 8 },
  selected: { color: theme.white, fontWeight: 'bold' },
})
