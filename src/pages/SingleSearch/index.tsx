import { SearchPicker } from '@/components/SearchPicker'
import { type SearchRow, useSearchRows } from '@/components/SearchPicker/useSearchRows'
import { useNavigation } from '@/hooks/useNavigation'
import type { RootScreens, ScreenProps } from '@/routes/routes'

/** Lets the user choose one record from a long list. */
export default function SingleSearch({ route }: ScreenProps<RootScreens, 'SingleSearch'>) {
  const { title, onSelect, ...source } = route.params
  const { goBack } = useNavigation()
  const { list, search } = useSearchRows(source)

  function choose({ id, label, subLabel, applicantTypeId }: SearchRow) {
    onSelect({ value: id, label, subLabel, applicantTypeId })
    goBack()
  }

  return <SearchPicker title={title} list={list} onSearch={search} onPress={choose} />
}
