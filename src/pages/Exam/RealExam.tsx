/*
 * Lists formal exams under two tabs, and lets the user start a paper or see its result. The tab
 * and the search text form the query of `usePagedList`, so a change of either asks for another
 * list. Each row passes through `asTaken` before it is drawn, which bridges the time between the
 * end of an exam and the reloaded list.
 */
import { StyleSheet, Text } from 'react-native'
import { Button } from '@/components/Button'
import { PagedList } from '@/components/PagedList'
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { theme } from '@/components/theme'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { getExamList } from '@/services/exam/papers'
import type { PaperItem } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { PaperLongCard } from './components/PaperLongCard'
import { useStartPaper } from './useStartPaper'

/** The formal exams of the user's hospital. */
export function RealExam({ route, navigation }: ScreenProps<ExamScreens, 'RealExam'>) {
  // Without params `examId` is undefined, and `asTaken` leaves the rows as they are. A missing
  // `finalScore` must be told apart there before the conversion, since `Number(undefined)` is NaN
  // and would hide the score from the list.
  const { examId, answerId, finalScore } = route.params ?? {}
  const dispatch = useDispatch()
  const start = useStartPaper('REAL')
  const param = useHeaderSearch()
  const [expire, setExpire] = useTab(TABS, '')
  const list = usePagedList(
    { param, expire },
    (query) => dispatch(getExamList({ ...query, testPaperType: 'real' })),
    { isVolatile: true },
  )

  /** Until the list has reloaded, marks the paper that the user has just taken. */
  const asTaken = (paper: PaperItem): PaperItem =>
    list.isLoading && paper.id === examId
      ? {
          ...paper,
          paperStatus: '1',
          answerId: answerId ?? paper.answerId,
          finalScore: finalScore === undefined ? paper.finalScore : Number(finalScore),
        }
      : paper

  function openResult({ answerId: id = '', showScore, paperName: name, startType }: PaperItem) {
    navigation.navigate('Result', { id, type: 'REAL', showScore, name, startType })
  }

  // The status decides first: '3' offers the start, '1' leads to the result, and others draw
  // nothing. For a taken paper `showScore` then decides: 'X' prints the score in the row itself,
  // 'Y' and 'W' give a button to the result screen, and other values show neither.
  function drawButtons(paper: PaperItem) {
    const { paperStatus, showScore = '', finalScore = 0 } = paper
    if (paperStatus === '3') {
      return <Button type="primary" size="mini" label="开始考试" onPress={() => start(paper)} />
    }
    if (paperStatus !== '1') return undefined
    if (showScore === 'X') {
      return (
        <Text style={styles.score}>
          {finalScore}
          <Text style={styles.unit}>分</Text>
        </Text>
      )
    }
    return (
      ['Y', 'W'].includes(showScore) && (
        <Button size="mini" label="查看结果" onPress={() => openResult(paper)} />
      )
    )
  }

  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={expire} changeTab={setExpire} />
      <PagedList
        list={list}
        renderRow={(row) => {
          // Both the card and the buttons must get this paper. With the plain `row`, the buttons
          // could still follow the old status until the list has reloaded.
          const paper = asTaken(row)
          return (
            <PaperLongCard paper={paper} keyword={param} isFormal>
              {drawButtons(paper)}
            </PaperLongCard>
          )
        }}
      />
    </>
  )
}

/**
 * The values are sent as `expire` with the query, so they must stay what the server expects,
 * whatever the labels say.
 */
const TABS = [
  { label: '在线考核', value: '' },
  { label: '往期考核', value: 'Y' },
] as const

const styles = StyleSheet.create({
  score: { ...theme.text.huge, color: theme.primaryColor, fontWeight: 'bold' },
  unit: theme.text.small,
})
