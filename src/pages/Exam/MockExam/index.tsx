/*
 * Switches between the list of mock papers and the practice by question type. Both tabs filter by
 * the same search text from the header, and the route's `examId` tells `ExamList` which paper was
 * just taken.
 */
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { useTab } from '@/hooks/useTab'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { ExamList } from './ExamList'
import { QuestionList } from './QuestionList'

/** Papers that can be taken again and again, and questions of one type. */
export function MockExam({ route }: ScreenProps<ExamScreens, 'MockExam'>) {
  const [tab, setTab] = useTab(TABS, 1)
  const param = useHeaderSearch()
  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={tab} changeTab={setTab} />
      {tab === 1 ? (
        <ExamList param={param} takenId={route.params?.examId} />
      ) : (
        <QuestionList param={param} />
      )}
    </>
  )
}

/**
 * May stand below the component, since it is read only during a render, when the module has
 * already run to its end.
 */
const TABS = [
  { label: '模拟考试', value: 1 },
  { label: '题型训练', value: 2 },
] as const
