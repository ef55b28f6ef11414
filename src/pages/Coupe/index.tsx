/*
 * Shows a searchable list of health articles with their publication dates. Signed-in users can
 * switch between two scopes by tab; others see no tabs and get the recommended articles. The tab
 * and the search text feed one query, on which the paged list depends.
 */
import dayjs from 'dayjs'
import { ArticleCard } from '@/components/ArticleCard'
import { IconLine } from '@/components/IconLine'
import { PagedList } from '@/components/PagedList'
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import { getScienceList } from '@/services/science'
import { useDispatch, useSelector } from '@/store'

/** Articles about health, for patients and everybody else. */
export default function Coupe() {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const [scope, setScope] = useTab(SCOPES, 2)
  const param = useHeaderSearch()

  // Without a token the scope is forced to 2, whatever tab was chosen before. Because `dataType`
  // is part of the query, signing in or out can change the list while the page is open.
  const dataType = isSignedIn ? scope : 2
  const list = usePagedList({ param, dataType }, (query) =>
    dispatch(getScienceList({ ...query, articleType: 'jkkp' })),
  )

  return (
    <>
      {isSignedIn && <CoupeTabs tabs={SCOPES} currentTab={scope} changeTab={setScope} />}
      <PagedList
        list={list}
        renderRow={(article) => (
          <ArticleCard article={article} keyword={param}>
            <IconLine
              icon="clock"
              text={article.publishDate && dayjs(article.publishDate).format('YYYY年MM月DD日')}
            />
          </ArticleCard>
        )}
      />
    </>
  )
}

const SCOPES = [
  { label: '院内', value: 1 },
  { label: '推荐', value: 2 },
] as const
