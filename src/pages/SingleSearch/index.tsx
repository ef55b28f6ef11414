import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { SearchPicker, Unawaited } from '@/components/SearchPicker'
import { type SearchRow, useSearchRows } from '@/components/SearchPicker/useSearchRows'
import type { RootScreens, SingleSearch } from '@/navigation/routes'

/** Chooses one record of a long list, and hands it to the screen below. */
export default function SingleSearchPage() {
  const { params } = useRoute<RouteProp<RootScreens, 'SingleSearch'>>()
  return typeof params?.onSelect === 'function' ? <Choice {...params} /> : <Unawaited />
}

function Choice({ title, onSelect, ...source }: SingleSearch) {
  const navigation = useNavigation()
  const { list, search } = useSearchRows(source)

  function choose({ id, label, subLabel, applicantTypeId }: SearchRow) {
    onSelect({ value: id, label, subLabel, applicantTypeId })
    navigation.goBack()
  }

  return <SearchPicker title={title} list={list} onSearch={search} onPress={choose} />
}
