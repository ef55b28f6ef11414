import { useState } from 'react'
import { usePagedList } from '@/hooks/usePagedList'
import type { SearchChoice, SingleSearch } from '@/routes/routes'
import { searchRecords } from '@/services/common'
import { asList } from '@/services/page'
import { useDispatch } from '@/store'

/** A record of the server with the fields that the pickers read. */
export type SearchRow = Omit<SearchChoice, 'value'> & { id: string; checked?: unknown }

type FieldNames = SingleSearch['fieldNames']
type Typed = Record<string, unknown> & { types?: { id: string; name: string }[] }

function toRow(record: object, { _search, ...fields }: FieldNames): SearchRow {
  const values = record as Typed
  const [type] = values.types ?? []
  const read = (key: string, field: string) => {
    if (key === 'applicantTypeId') return type?.id
    return field === 'targetTypeName' ? type?.name : values[field]
  }
  const mapped = Object.entries(fields).map(([key, field]) => [key, read(key, field)])
  return { ...record, ...Object.fromEntries(mapped) }
}

type Source = Pick<SingleSearch, 'api' | 'fieldNames' | 'dataList'>

/** The rows of a search picker. `noText` is sent as long as nothing is searched for. */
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
    // A plain list is whole.
    return { list, count: Array.isArray(reply) ? 0 : (reply?.count ?? 0) }
  }

  const list = usePagedList({ param }, load)

  function search(text = '') {
    if (text === param) list.refresh()
    else setParam(text)
  }

  /** The whole list, also what was never in view. */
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
