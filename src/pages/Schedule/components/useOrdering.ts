import { useState } from 'react'

/** Rows that the user can put into another order. Rows that load meanwhile don't change her order. */
export function useOrdering<Row>(
  stored: Row[],
  keyOf: (row: Row) => string | number,
  /** If given, the ordering begins at once, and this row is selected. */
  first?: string | number,
) {
  const [order, setOrder] = useState(first === undefined ? undefined : stored)
  const [current, setCurrent] = useState(first)
  const rows = order ?? stored
  const place = rows.findIndex((row) => keyOf(row) === current)

  function moveTo(to: number) {
    const row = rows[place]
    if (!row || to < 0 || to >= rows.length) return
    const others = rows.filter((one) => one !== row)
    setOrder([...others.slice(0, to), row, ...others.slice(to)])
  }

  function start() {
    const [first] = stored
    setCurrent(first && keyOf(first))
    setOrder(stored)
  }

  return {
    rows,
    isOrdering: !!order,
    isCurrent: (row: Row) => !!order && keyOf(row) === current,
    select: (row?: Row) => setCurrent(row && keyOf(row)),
    start,
    end: () => setOrder(undefined),
    up: () => moveTo(place - 1),
    down: () => moveTo(place + 1),
    toTop: () => moveTo(0),
  }
}

export type Ordering = Pick<ReturnType<typeof useOrdering>, 'up' | 'down' | 'toTop'>
