/*
 * Lists the user's favourite articles in pages of 15, filtered by the kind tab and the header's
 * search text. Both filters are part of the list's query, and a removed favourite makes the card
 * call `list.refresh`.
 */
import { PagedList } from '@/components/PagedList'
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import { getHealthScienceCollect } from '@/services/user'
import { useDispatch } from '@/store'
import { FavouriteCard } from './FavouriteCard'

export function Mine() {
  const dispatch = useDispatch()
  const [articleType, setArticleType] = useTab(KINDS, '')
  const param = useHeaderSearch()

  const list = usePagedList(
    { param, articleType },
    (query) => dispatch(getHealthScienceCollect({ ...query, dataType: 3 })),
    { pageSize: 15 },
  )

  // The tag shows the label of the article's own kind, so `jkkp` gives 健康科普. The `value &&` test
  // keeps the tab for all kinds from ever being used as a tag.
  return (
    <>
      <CoupeTabs tabs={KINDS} currentTab={articleType} changeTab={setArticleType} />
      <PagedList
        list={list}
        renderRow={(article) => (
          <FavouriteCard
            article={article}
            kind={KINDS.find(({ value }) => value && value === article.articalType)?.label}
            keyword={param}
            onRemove={list.refresh}
          />
        )}
      />
    </>
  )
}

const KINDS = [
  { label: '全部', value: '' },
  { label: '实时动态', value: 'ssrd' },
  { label: '健康科普', value: 'jkkp' },
]
