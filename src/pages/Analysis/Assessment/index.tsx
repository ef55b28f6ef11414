/*
 * Lets the user pick an exam paper and shows its totals, its scores and a ranking of its questions
 * by error rate. The chosen paper is held here and handed to the search bar, which reports a new
 * choice back. Until a paper is chosen, nothing is requested; after that the lower part loads the
 * record for its ID and shows a notice as long as there is none.
 */
import { useState } from 'react'
import { Card } from '@/components/Card'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import { type BranchPaper, getExamAnalysis } from '@/services/analysis'
import { useDispatch } from '@/store'
import { DarkPage } from '../components/DarkPage'
import { AnalysisEmpty } from '../components/Empty'
import { Ranking } from '../components/Ranking'
import { StatisticsCard } from '../components/StatisticsCard'
import { SearchBar } from './SearchBar'

/** The results of one paper, with the questions that were answered wrongly most often. */
export function Assessment() {
  const [paper, setPaper] = useState<BranchPaper>()
  return (
    <DarkPage>
      <SearchBar paper={paper} onSelect={setPaper} />
      {paper ? (
        <Figures paperId={paper.paperId} />
      ) : (
        <AnalysisEmpty text="选择试卷后查看考核数据" />
      )}
    </DarkPage>
  )
}

function Figures({ paperId }: { paperId: string }) {
  const dispatch = useDispatch()
  const { record: exam, ...loading } = useRecord(
    paperId,
    () => dispatch(getExamAnalysis({ paperId })),
    '获取失败',
  )
  if (!exam) {
    return (
      <Card>
        <Notice {...loading} isSmall />
      </Card>
    )
  }
  // The error rate is errors divided by people: 12 errors among 48 people give 0.25, shown as 25%.
  // The questions keep the order of the record, since neither this component nor `Ranking` sorts
  // them.
  const { peopleCount, branchCount, averageScore, tallestScore, testQuestionList } = exam
  return (
    <>
      <StatisticsCard
        items={[
          { title: '总考核人数', number: peopleCount, unit: '个' },
          { title: '总考核部门数', number: branchCount, unit: '个' },
        ]}
      />
      <StatisticsCard
        items={[
          { title: '平均分', number: averageScore, unit: '分' },
          { title: '最高分', number: tallestScore, unit: '分' },
        ]}
      />
      <Ranking
        title="错误率排行"
        rows={testQuestionList?.map(({ questionName, errorCount }) => ({
          title: questionName,
          percent: errorCount / peopleCount,
        }))}
      />
    </>
  )
}
