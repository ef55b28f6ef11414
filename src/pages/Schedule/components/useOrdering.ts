import { useState } from 'react'

/** Rows that she puts into another order. What is loaded meanwhile leaves hers alone. */
export function useOrdering<Row>(
  stored: Row[],
  keyOf: (row: Row) => string | number,
  /** Begins at once, with this row. */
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
