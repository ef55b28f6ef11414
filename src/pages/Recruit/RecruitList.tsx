/*
 * Shows open positions in a paged list with a search box and three tabs above it. The chosen tab
 * and the search text live here as state; both go into the query of `usePagedList`, and the bar
 * changes them through their setters. The search text also goes to the cards as `keyword`.
 */
import { useLayoutEffect, useState } from 'react'
import { Cell } from '@/components/Cell'
import { IconButton } from '@/components/IconButton'
import { PagedList } from '@/components/PagedList'
import { PageHead } from '@/components/PageHead'
import { SearchTabs } from '@/components/Search/SearchTabs'
import { theme } from '@/components/theme'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import { isWeapp } from '@/platform/browser'
import type { RecruitScreens, ScreenProps } from '@/routes/routes'
import { getPositionList } from '@/services/recruit'
import { useDispatch } from '@/store'
import { PositionCard } from './PositionCard'

export function RecruitList({ navigation }: ScreenProps<RecruitScreens, 'RecruitList'>) {
  const dispatch = useDispatch()
  const [tab, setTab] = useTab(TABS, 'all')
  /** The search text. undefined while the search is closed. */
  const [keyword, setKeyword] = useState<string>()

  // A layout effect runs before the screen is painted, so the button doesn't appear in the header
  // a moment after the rest.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          icon="user"
          label="个人信息"
          color={theme.white}
          onPress={() => navigation.navigate('PersonInfo')}
        />
      ),
    })
  }, [navigation])

  // `tab` is part of the query but is taken out before the request. The first two tabs both send
  // an empty `type`, so without `tab` their queries would look the same. A closed search and an
  // empty one both send '' as `param`.
  const list = usePagedList(
    { tab, param: keyword ?? '' },
    ({ tab: _, ...query }) =>
      dispatch(getPositionList({ ...query, type: types[tab] }, { noLoginPopup: true })),
    // The user removes a collected position on its own page, so this list must reload afterwards.
    { isVolatile: tab === 'collect' },
  )

  return (
    <PagedList
      list={list}
      renderRow={(position) => <PositionCard position={position} keyword={keyword} />}
      ListHeaderComponent={
        <>
          <PageHead
            title="优质护理招聘平台"
            text="High-quality nursing recruitment platform"
            icon="stethoscope"
          />
          {isWeapp() && (
            <Cell
              title="个人信息"
              info="去查看"
              onPress={() => navigation.navigate('PersonInfo')}
            />
          )}
        </>
      }
      bar={
        <SearchTabs
          placeholder="搜索岗位"
          keyword={keyword}
          onSearch={setKeyword}
          tabs={TABS}
          currentTab={tab}
          changeTab={setTab}
        />
      }
    />
  )
}

const TABS = [
  { label: '推荐', value: 'all' },
  { label: '最新', value: 'newest' },
  { label: '收藏', value: 'collect' },
] as const

/**
 * Derived from TABS, so a tab added there fails to compile until `types` below has a value for it.
 */
type Tab = (typeof TABS)[number]['value']

/** The server doesn't distinguish the first two tabs yet. */
const types: Record<Tab, string> = { all: '', newest: '', collect: 'collect' }
