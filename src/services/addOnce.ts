import { asList, type Page, type PageQuery } from './page'
import type { RequestAction, Thunk } from './request'

type Look<Row> = {
  /**
   * Something, if nobody knows whether an earlier attempt has arrived. `true` where nobody remembers one,
   * and a second record like the first would be of no use.
   */
  mayHaveArrived: object | boolean | undefined
  /** Where the record would stand by now. */
  list: (query: PageQuery) => RequestAction<Page<Row>>
  isIt: (row: Row) => boolean
}

/** Adds a record, unless an earlier attempt has: only its answer may have been lost. */
export const addOnce =
  <Row>(
    add: RequestAction<unknown>,
    { mayHaveArrived, list, isIt }: Look<Row>,
  ): Thunk<Promise<void>> =>
  async (dispatch) => {
    const query = { pageIndex: 1, pageSize: 100 }
    const rows = mayHaveArrived ? asList(await dispatch(list(query))) : []
    if (!rows.some(isIt)) await dispatch(add)
  }

/** Finds the row that repeats all this. Numbers may come back as texts, and empty fields not at all. */
export const repeating = (record: object) => (row: object) => {
  const stored = new Map(Object.entries(row))
  return Object.entries(record).every(
    ([field, value]) => String(value ?? '') === String(stored.get(field) ?? ''),
  )
}
