import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { useTab } from '@/hooks/useTab'
import { KeptQuestions } from './KeptQuestions'
import { MyBankList } from './MyBankList'

/** The question banks that the user has bought, the questions that she got wrong, and her bookmarks. */
export function MineQuestion() {
  const [tab, setTab] = useTab(TABS, 3)
  const param = useHeaderSearch()
  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={tab} changeTab={setTab} />
      {tab === 3 ? (
        <MyBankList param={param} />
      ) : (
        <KeptQuestions key={tab} useType={tab} param={param} />
      )}
    </>
  )
}

const TABS = [
  { label: '全部题库', value: 3 },
  { label: '我的错题', value: 2 },
  { label: '我的收藏', value: 1 },
] as const
