import { useNavigation } from '@/hooks/useNavigation'
import type { ExamType } from '@/routes/routes'
import type { PaperItem } from '@/services/exam/types'

/** Returns a function that opens the instructions before a paper. */
export function useStartPaper(type: ExamType) {
  const { navigate } = useNavigation()
  return ({ id, paperName: name, endTime: testEndDate, paperContent: tip, startType }: PaperItem) =>
    navigate('Exam', {
      screen: 'Introduce',
      params: { id, name, testEndDate, tip, startType, type },
    })
}
