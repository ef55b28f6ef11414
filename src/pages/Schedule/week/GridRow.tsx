import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { Cell } from './cells'
import type { Row } from './layOut'

type GridRowProps = {
  row: Row
  /** The nurse's previous week. It is shown where nothing is planned yet. */
  lastWeek?: Row
  /** The day of the active cell, if that is in this row. */
  activeDay?: number
  height: number
  onSelect?: (userId: string, day: number, isEmpty: boolean) => void
}

export const GridRow = ({ row, lastWeek, activeDay, height, onSelect }: GridRowProps) => (
  <View style={[styles.row, { height }]}>
    <NameCell {...row} />
    {row.types.map((cell, day) => (
      <DayCell
        // biome-ignore lint/suspicious/noArrayIndexKey: the index is the day
        key={day}
        userId={row.userId}
        userName={row.userName}
        {...{ cell, day, onSelect }}
        lastWeek={lastWeek?.types[day]}
        isActive={day === activeDay}
      />
    ))}
  </View>
)

type DayCellProps = Pick<Row, 'userId' | 'userName'> &
  Pick<GridRowProps, 'onSelect'> & {
    cell: Cell
    day: number
    lastWeek?: Cell
    isActive: boolean
  }

/** Memoized, so that choosing a shift re-renders only the cells that change. */
const DayCell = memo(function DayCell(props: DayCellProps) {
  const { userId, userName, cell, day, lastWeek, isActive, onSelect } = props
  return (
    <Touch
      isCell
      disabled={!onSelect}
      aria-label={`${userName} 第${day + 1}天 ${cell.map(({ name }) => name).join(' ')}`}
      role={onSelect && 'radio'}
      aria-checked={onSelect && isActive}
      style={[styles.cell, isActive && styles.active]}
      onPress={onSelect && (() => onSelect(userId, day, !cell.length))}
    >
      {linesOf(cell, lastWeek).map(({ name, color }, line) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: the index is the line
          key={line}
          numberOfLines={1}
          style={[styles.entry, { color }, isActive && styles.activeEntry]}
        >
          {name}
        </Text>
      ))}
    </Touch>
  )
})

export const NameCell = ({ userName, level }: { userName: string; level?: string }) => (
  <View style={styles.name}>
    <Text numberOfLines={1} style={styles.userName}>
      {userName}
    </Text>
    {!!level && <Text style={styles.level}>{level}</Text>}
  </View>
)

/** Returns the two lines of a cell. An empty line shows last week's entry. */
const linesOf = (cell: Cell, lastWeek: Cell = []) =>
  [0, 1].map((line) => ({
    name: cell[line]?.name || lastWeek[line]?.name,
    color: cell[line]?.color || GREY,
  }))

const GREY = '#979797'

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme.line,
  },
  name: { width: 60, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  userName: { ...theme.text.small, color: theme.black, fontWeight: 'bold' },
  level: { ...theme.text.tiny, color: theme.slate },
  cell: {
    flex: 1,
    minWidth: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: theme.line,
  },
  active: { backgroundColor: theme.primaryColor },
  entry: theme.text.small,
  activeEntry: { color: theme.white, fontWeight: 'bold' },
})
