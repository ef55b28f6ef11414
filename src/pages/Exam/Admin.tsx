import { Button } from '@/components/Button'
import { PagedList } from '@/components/PagedList'
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { toast } from '@/components/Toast/toasts'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { getAdminExamList } from '@/services/exam/examiner'
import type { PaperItem } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { PaperLongCard } from './components/PaperLongCard'
import { ScanButton } from './components/ScanButton'
import { canScan, sidesOf } from './useScanCode'

/** The papers for which the user is an examiner. */
export function Admin({ navigation }: ScreenProps<ExamScreens, 'Admin'>) {
  const dispatch = useDispatch()
  const param = useHeaderSearch()
  const [testPaperType, setType] = useTab(TABS, 'real')
  const list = usePagedList({ param, testPaperType }, (query) => dispatch(getAdminExamList(query)))

  function open({ id, paperName: name, startType, showQrStatus }: PaperItem) {
    if (showQrStatus === 'N') toast.show('未到二维码开放时间')
    else navigation.navigate('AdminQrcode', { id, name, startType })
  }
  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={testPaperType} changeTab={setType} />
      <PagedList
        list={list}
        renderRow={(paper) => (
          <PaperLongCard paper={paper} keyword={param}>
            <Button size="mini" label="查看考试" onPress={() => open(paper)} />
            {sidesOf(paper.startType).examinerScans && canScan() && (
              <ScanButton side="examiner" size="mini" label="扫码验证" />
            )}
          </PaperLongCard>
        )}
      />
    </>
  )
}

const TABS = [
  { label: '在线考核', value: 'real' },
  { label: '模拟考核', value: 'mock' },
] as const
