/*
 * Shows the webcasts in pages of 15, under a banner, with tabs and a search field in one bar. The
 * tab and the keyword are state of this page; they make the query that `usePagedList` passes to
 * `getLiveList`, so the rows follow from them.
 */
import { useState } from 'react'
import { PagedList } from '@/components/PagedList'
import { SearchTabs } from '@/components/Search/SearchTabs'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import { getLiveList } from '@/services/live/webcasts'
import { useDispatch } from '@/store'
import { Header } from './Header'
import { LongCard } from './LongCard'

/**
 * The values are sent to the server as `isBefore`, so they can't be renumbered here alone.
 */
const tabs = [
  { label: '推荐', value: 2 },
  { label: '已结束', value: 1 },
]

export function WebcastList() {
  const dispatch = useDispatch()
  const [isBefore, setBefore] = useTab(tabs, 2)
  /** Undefined while the search is closed. A search covers the webcasts of both tabs. */
  const [keyword, setKeyword] = useState<string>()

  const list = usePagedList(
    keyword ? { isBefore: '' as const, param: keyword } : { isBefore, param: '' },
    (query) => dispatch(getLiveList(query)),
    { pageSize: 15 },
  )
  return (
    <PagedList
      list={list}
      renderRow={(webcast) => <LongCard {...webcast} />}
      ListHeaderComponent={Header}
      bar={
        <SearchTabs
          placeholder="搜索直播"
          keyword={keyword}
          onSearch={setKeyword}
          tabs={tabs}
          currentTab={isBefore}
          changeTab={setBefore}
        />
      }
    />
  )
}
