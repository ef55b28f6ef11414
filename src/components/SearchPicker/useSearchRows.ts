import { useState } from 'react'
import { usePagedList } from '@/hooks/usePagedList'
import type { SearchChoice, SingleSearch } from '@/routes/routes'
import { searchRecords } from '@/services/common'
import { asList } from '@/services/page'
import { useDispatch } from '@/store'

/** A record from the server with the fields that the pickers read. */
export type SearchRow = Omit<SearchChoice, 'value'> & { id: string; checked?: unknown }

type FieldNames = SingleSearch['fieldNames']
type TypedRecord = Record<string, unknown> & { types?: { id: string; name: string }[] }

function toRow(record: object, { _search, ...fields }: FieldNames): SearchRow {
  const values = record as TypedRecord
  const [type] = values.types ?? []
  // `applicantTypeId` and `targetTypeName` stand for the id and the name of the record's first type.
  const read = (key: string, field: string) => {
    if (key === 'applicantTypeId') return type?.id
    return field === 'targetTypeName' ? type?.name : values[field]
  }
  const mapped = Object.entries(fields).map(([key, field]) => [key, read(key, field)])
  return { ...record, ...Object.fromEntries(mapped) }
}

type Source = Pick<SingleSearch, 'api' | 'fieldNames' | 'dataList'>

/** While the search box is empty, requests contain `noText` as the search text, or none if it is missing. */
export function useSearchRows({ api = '', fieldNames, dataList }: Source, noText?: '') {
  const dispatch = useDispatch()
  const [param, setParam] = useState('')
  const { _search } = fieldNames

  async function load(query: { param: string; pageIndex: number; pageSize: number }) {
    const { param, ...page } = query
    const text = param || noText
    const asked = typeof _search === 'string' ? { [_search]: text } : { ..._search, param: text }
    const reply = dataList ?? (await dispatch(searchRecords(api, { ...page, ...asked })))
    const list = asList(reply).map((record) => toRow(record, fieldNames))
    // An array is the whole list, not a page of it.
    return { list, count: Array.isArray(reply) ? 0 : (reply?.count ?? 0) }
  }

  const list = usePagedList({ param }, load)

  function search(text = '') {
    if (text === param) list.refresh()
    else setParam(text)
  }

  /** Loads all pages of the list, also those that the user hasn't scrolled to. */
  async function loadAll(): Promise<SearchRow[]> {
    const rows = new Map<string, SearchRow>()
    let isWhole = false
    for (let pageIndex = 1; !isWhole; pageIndex++) {
      const { list, count } = await load({ param: '', pageIndex, pageSize: 100 })
      for (const row of list) rows.set(row.id, row)
      isWhole = !list.length || rows.size >= count
    }
    return [...rows.values()]
  }

  return { list, search, loadAll }
}
