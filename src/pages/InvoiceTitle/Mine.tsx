/*
 * Lists the user's saved invoice titles with a search bar above and a button to add one below. A
 * submitted keyword goes into the query, and the result is filtered again here by name. A press on
 * a card opens its detail by `id`.
 */
import { useState } from 'react'
import { TitleCard } from '@/components/Invoice/TitleCard'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { SubmitBar } from '@/components/SubmitBar'
import { usePagedList } from '@/hooks/usePagedList'
import type { InvoiceTitleScreens, ScreenProps } from '@/routes/routes'
import { asList } from '@/services/page'
import { getTitleList } from '@/services/user'
import { useDispatch } from '@/store'

export function Mine({ navigation }: ScreenProps<InvoiceTitleScreens, 'Mine'>) {
  const dispatch = useDispatch()
  // Changes when the search is submitted, not with each typed character.
  const [param, setParam] = useState('')
  const list = usePagedList(
    { param },
    async (query) => {
      // A title without a name counts as an empty string, so it appears while the keyword is empty
      // and vanishes for any other. The comparison is case-sensitive.
      const titles = asList(await dispatch(getTitleList(query)))
      // The server also searches the other fields.
      return { list: titles.filter(({ invoiceTitle = '' }) => invoiceTitle.includes(param)) }
    },
    { pageSize: ALL, isVolatile: true },
  )

  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text ?? '')} />
      <PagedList
        list={list}
        renderRow={(title) => (
          <TitleCard
            title={title}
            keyword={param}
            onPress={() => navigation.navigate('Detail', { id: title.id })}
          />
        )}
      />
      <SubmitBar label="添加发票抬头" submit={() => navigation.navigate('TitleEdit')} />
    </>
  )
}

/**
 * Large enough to ask for the whole list in one page. With small pages, the filter above could
 * leave a page short or empty although later ones hold matches.
 */
const ALL = 99999
