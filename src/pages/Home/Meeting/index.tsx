import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isUnanswered } from '@/api/failure'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { MeetingCard } from '@/components/Meet/MeetingCard'
import { PagedList } from '@/components/PagedList'
import { SearchTabs } from '@/components/Search/SearchTabs'
import { useShownFailure } from '@/components/shownFailures'
import { theme } from '@/components/theme'
import { useKnownUser } from '@/hooks/useKnownUser'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import { getMeetList } from '@/services/meet/lists'
import { useDispatch, useSelector } from '@/store'
import { Header } from './Header'

/** The query parameters of each tab. */
const OWN = { dataType: 1, isBefore: 2 } as const
const RECOMMENDED = { dataType: 2, isBefore: 2 } as const
const ENDED = { dataType: 3, isBefore: 1 } as const
/** A search covers all meetings, whichever tab is open. */
const ALL = { dataType: 3, isBefore: '' } as const

const scopes = { 院内: OWN, 推荐: RECOMMENDED, 已结束: ENDED }
type Scope = keyof typeof scopes

export default function Meeting() {
  const dispatch = useDispatch()
  const { top } = useSafeAreaInsets()
  const hasHospital = useSelector(
    ({ auth: { token, userInfo } }) =>
      !!token && !!(userInfo.hospital || userInfo.refresherHospital),
  )
  /** Undefined while the search is closed. */
  const [keyword, setKeyword] = useState<string>()
  useLightStatusBar()
  const { failure } = useKnownUser()
  // Without a network, the list already says so. "院内" appears by itself.
  useShownFailure(isUnanswered(failure) ? failure : undefined)

  const isSearching = keyword !== undefined
  const names: Scope[] = hasHospital ? ['院内', '推荐', '已结束'] : ['推荐', '已结束']
  // After a sign-out, "院内" is missing here, and `useTab` opens "推荐" in its place.
  const tabs = names.map((name) => ({ label: name, value: name }))
  const [scope, setScope] = useTab(tabs, '推荐')
  const filter = { ...(isSearching ? ALL : scopes[scope]), param: keyword ?? '' }
  const list = usePagedList(filter, (query) => dispatch(getMeetList(query)))

  return (
    <View style={styles.page}>
      <View style={{ height: top, backgroundColor: theme.primaryColor }} />
      <PagedList
        list={list}
        renderRow={(meeting) => <MeetingCard {...meeting} />}
        ListHeaderComponent={Header}
        bar={
          <SearchTabs
            placeholder="搜索会议"
            keyword={keyword}
            onSearch={setKeyword}
            tabs={tabs}
            currentTab={scope}
            changeTab={setScope}
          />
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
