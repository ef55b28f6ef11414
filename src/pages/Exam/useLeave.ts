import { useNavigation as useNavigator } from '@react-navigation/native'
import { useNavigation } from '@/hooks/useNavigation'
import type { ExamScreens, ScreenProps } from '@/routes/routes'

type Place = Pick<ExamScreens['Result'], 'type' | 'meetId' | 'isFromHome'>

/**
 * Returns a function that leaves a paper or its result, and goes back to where the paper belongs: to a
 * list of exams, a meeting or Home.
 */
export function useLeave({ type = 'REAL', meetId, isFromHome }: Place) {
  const { popTo } = useNavigator<ScreenProps<ExamScreens, 'Result'>['navigation']>()
  const { goBack } = useNavigation()

  /** `taken`: the paper that the user has just taken. The list of exams then marks it as done. */
  return function leave(taken?: ExamScreens['RealExam']) {
    if (isFromHome) popTo('Home', { screen: 'Home' })
    else if (type === 'MEETING' && meetId) {
      popTo('Meet', { screen: 'MeetDetail', params: { id: meetId } })
    } else if (type === 'MOCK') popTo('MockExam', { examId: taken?.examId })
    else if (type === 'REAL') popTo('RealExam', taken)
    else goBack()
  }
}
