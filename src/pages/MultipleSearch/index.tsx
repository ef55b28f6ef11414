/*
 * Shows a searchable list and hands its records back through `onSubmit`, each with its tick.
 * `useSearchRows` supplies the rows, `ticks` holds just the user's own changes, and `isTicked`
 * combines them with the starting state from the route. Submitting waits for `loadAll` before it
 * works out the ticks, and then leaves the page.
 */
import { useState } from 'react'
import { SearchPicker } from '@/components/SearchPicker'
import { type SearchRow, useSearchRows } from '@/components/SearchPicker/useSearchRows'
import { SubmitBar } from '@/components/SubmitBar'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import type { RootScreens, ScreenProps } from '@/routes/routes'

/** Lets the user tick records in a long list. `onSubmit` also receives the records without a tick. */
export default function MultipleSearch({ route }: ScreenProps<RootScreens, 'MultipleSearch'>) {
  const { title, selectedList = [], excludeList = [], onSubmit, ...source } = route.params
  const { goBack } = useNavigation()
  const { list, search, loadAll } = useSearchRows(source, '')
  const [ticks, setTicks] = useState<Record<string, boolean>>({})

  // The first source that applies decides: the user's change, the record's own field, the selected
  // ids, then the excluded ids. With `excludeList` ['3'] and nothing selected, row 3 starts
  // without a tick and the others with one. If both lists are empty, no row starts ticked.
  function isTicked({ id, checked }: SearchRow): boolean {
    // Tests for the key, not the value: an entry of `false` is a tick that the user has removed,
    // and it must win over the starting state.
    if (id in ticks) return !!ticks[id]
    if (source.fieldNames.checked) return !!checked
    if (selectedList.length) return selectedList.includes(id)
    return excludeList.length > 0 && !excludeList.includes(id)
  }

  const { submit, isBusy } = useSubmit(async () => {
    const rows = await loadAll()
    onSubmit?.(rows.map((row) => ({ ...row, checked: isTicked(row) })))
    goBack()
  }, '列表加载失败')

  return (
    <>
      <SearchPicker
        title={title}
        list={list}
        onSearch={search}
        onPress={(row) => setTicks({ ...ticks, [row.id]: !isTicked(row) })}
        isTicked={isTicked}
      />
      <SubmitBar label="确定" submit={submit} isBusy={isBusy} />
    </>
  )
}
