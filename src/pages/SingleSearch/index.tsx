import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { SearchPicker } from '@/components/SearchPicker'
import { type SearchRow, useSearchRows } from '@/components/SearchPicker/useSearchRows'
import type { RootScreens } from '@/routes/routes'

/** Chooses one record of a long list, and hands it to the screen below. */
export default function SingleSearch() {
  const { params } = useRoute<RouteProp<RootScreens, 'SingleSearch'>>()
  const { title, onSelect, ...source } = params
  const navigation = useNavigation()
  const { list, search } = useSearchRows(source)

  function choose({ id, label, subLabel, applicantTypeId }: SearchRow) {
    onSelect({ value: id, label, subLabel, applicantTypeId })
    navigation.goBack()
  }

  return <SearchPicker title={title} list={list} onSearch={search} onPress={choose} />
}
