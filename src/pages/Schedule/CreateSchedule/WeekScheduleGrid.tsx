/*
 * Renders the week as a virtualised list whose data is only the user ids, while the contents of
 * the rows travel through a shared store. The grid puts its newest rows, last week and active cell
 * into `shown`, and each LiveRow reads its own nurse's part from there. Scroll offset and visible
 * height are kept in the `view` ref, from which `reveal` works out whether the active row has to
 * be scrolled into view.
 */
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { FlatList } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import { createShared, useShared } from '@/utils/shared'
import { GridRow } from '../week/GridRow'
import type { Row } from '../week/layOut'
import { useRowHeight } from '../week/PlanTable'
import type { useActiveCell } from './useActiveCell'

type WeekScheduleGridProps = {
  rows: Row[]
  lastWeek?: Row[]
  editor: ReturnType<typeof useActiveCell>
  isReadOnly: boolean
  onSelect: () => void
}

/** The data of all rows. Each row subscribes to its own part: a changed shift re-renders only that row. */
type Shown = Pick<WeekScheduleGridProps, 'lastWeek'> & {
  rows: Row[]
  active?: { userId: string; day: number }
}

const rowOf = (userId: string, rows?: Row[]) => rows?.find((row) => row.userId === userId)

/** A row for each nurse. The active cell stays in view, also when the panel with the shifts opens. */
export function WeekScheduleGrid(props: WeekScheduleGridProps) {
  const { rows, lastWeek, editor, isReadOnly, onSelect } = props
  const { active, rowIndex } = editor
  // The list's layout, `reveal` and GridRow all use this one height. If a row were drawn taller or
  // shorter, the computed offsets would miss it.
  const height = useRowHeight()
  const list = useRef<FlatList>(null)
  const view = useRef({ top: 0, height: 0 })

  // Created once, with the first props, so that the rows have data on their first render. Later
  // props arrive through the layout effect below, before the screen is painted.
  const [shown] = useState(() => createShared<Shown>({ rows, lastWeek, active }))
  useLayoutEffect(() => shown.set({ rows, lastWeek, active }), [shown, rows, lastWeek, active])

  // A string is compared by value, so `userIds` stays the same array while the same nurses come in
  // the same order. This needs ids without commas and at least one row: an empty string splits
  // into one empty id.
  const idList = rows.map(({ userId }) => userId).join()
  const userIds = useMemo(() => idList.split(','), [idList])

  // Scrolls no further than needed. With rows of 50 in a view of 200 at offset 0, row 5 spans 250
  // to 300, so the offset becomes 100. Nothing happens before the first layout, when `room` is 0,
  // or without an active row, when `rowIndex` is -1.
  const reveal = useStableCallback(() => {
    const { top, height: room } = view.current
    const [start, end] = [rowIndex * height, (rowIndex + 1) * height]
    const offset = start < top ? start : end > top + room ? end - room : top
    if (room && rowIndex >= 0 && offset !== top)
      list.current?.scrollToOffset({ offset, animated: false })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolls when another row becomes active
  useEffect(reveal, [rowIndex, reveal])

  // `isEmpty` becomes `movesOn` in useActiveCell.
  const select = useStableCallback((userId: string, day: number, isEmpty: boolean) => {
    editor.select(userId, day, isEmpty)
    onSelect()
  })

  return (
    <FlatList
      ref={list}
      data={userIds}
      keyExtractor={(userId) => userId}
      windowSize={3}
      getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
      keyboardShouldPersistTaps="handled"
      renderItem={({ item: userId }) => (
        <LiveRow
          userId={userId}
          shown={shown}
          height={height}
          onSelect={isReadOnly ? undefined : select}
        />
      )}
      onScroll={({ nativeEvent }) => {
        view.current.top = nativeEvent.contentOffset.y
      }}
      onLayout={({ nativeEvent }) => {
        // A panel that opens shrinks the list without changing `rowIndex`, so the effect above
        // wouldn't run. The height must be stored before `reveal` reads it.
        view.current.height = nativeEvent.layout.height
        reveal()
      }}
    />
  )
}

type LiveRowProps = Pick<Parameters<typeof GridRow>[0], 'height' | 'onSelect'> & {
  userId: string
  shown: ReturnType<typeof createShared<Shown>>
}

function LiveRow({ userId, shown, ...props }: LiveRowProps) {
  const row = useShared(shown, ({ rows }) => rowOf(userId, rows))
  const lastWeek = useShared(shown, (all) => rowOf(userId, all.lastWeek))
  // Undefined for all other nurses, so moving the active cell changes this value only in the row
  // it leaves and the row it enters.
  const activeDay = useShared(shown, ({ active }) =>
    active?.userId === userId ? active.day : undefined,
  )
  return row && <GridRow row={row} lastWeek={lastWeek} activeDay={activeDay} {...props} />
}
