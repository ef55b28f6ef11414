/*
 * Finds one exam in the local list by the ID from the route and ranks its questions, highest rate
 * first. The rates are stored as percentages, so 85 becomes the share 0.85 that `Ranking` expects.
 */
import { Tag } from '@/components/Tag'
import type { AnalysisScreens, ScreenProps } from '@/routes/routes'
import { DarkPage } from './components/DarkPage'
import { Ranking } from './components/Ranking'
import { exams } from './QualityControl/exams'

/** The questions of one exam, sorted by the share of right answers. */
export function QualityControlQuestionDetail({
  route,
}: ScreenProps<AnalysisScreens, 'QualityControlQuestionDetail'>) {
  const { examId, examName } = route.params
  // An unknown ID gives an empty list, and the ranking then shows its empty text. The list is
  // copied before sorting below, because `sort` works in place and `exams` is shared.
  const { questions = [] } = exams.find(({ id }) => id === examId) ?? {}
  return (
    <DarkPage>
      <Tag type="warn" text="示例数据" />
      <Ranking
        title={`${examName} - 正确率`}
        rows={[...questions]
          .sort((one, other) => other.correctRate - one.correctRate)
          .map(({ content, correctRate }) => ({ title: content, percent: correctRate / 100 }))}
      />
    </DarkPage>
  )
}
