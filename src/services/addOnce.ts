import { asList, type Page, type PageQuery } from './page'
import type { RequestAction, Thunk } from './request'

type Lookup<Row> = {
  /** Truthy if an earlier attempt may have arrived. Pass `true` if two equal records never make sense. */
  mayHaveArrived: object | boolean | undefined
  /** Loads the list that would contain the record. */
  list: (query: PageQuery) => RequestAction<Page<Row>>
  isSame: (row: Row) => boolean
}

/** Adds a record, unless an earlier attempt has added it and only the response was lost. */
export const addOnce =
  <Row>(
    add: RequestAction<unknown>,
    { mayHaveArrived, list, isSame }: Lookup<Row>,
  ): Thunk<Promise<void>> =>
  async (dispatch) => {
    const query = { pageIndex: 1, pageSize: 100 }
    const rows = mayHaveArrived ? asList(await dispatch(list(query))) : []
    if (!rows.some(isSame)) await dispatch(add)
  }

/** Compares all fields of `record`. The server may return numbers as strings, and omit empty fields. */
export const matches = (record: object) => (row: object) => {
  const stored = new Map(Object.entries(row))
  return Object.entries(record).every(
    ([field, value]) => String(value ?? '') === String(stored.get(field) ?? ''),
  )
}
