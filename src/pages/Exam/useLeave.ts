import { useNavigation as useNavigator } from '@react-navigation/native'
import { useNavigation } from '@/hooks/useNavigation'
import type { ExamScreens, ScreenProps } from '@/routes/routes'

type Place = Pick<ExamScreens['Result'], 'type' | 'meetId' | 'isFromHome'>

/** The way out of a paper or its result, to where it belongs. It leaves nothing behind to go back to. */
export function useLeave({ type = 'REAL', meetId, isFromHome }: Place) {
  const { popTo } = useNavigator<ScreenProps<ExamScreens, 'Result'>['navigation']>()
  const { goBack } = useNavigation()

  /** The list marks the paper that she has just taken. */
  return function leave(taken?: ExamScreens['RealExam']) {
    if (isFromHome) popTo('Home', { screen: 'Home' })
    else if (type === 'MEETING' && meetId) {
      popTo('Meet', { screen: 'MeetDetail', params: { id: meetId } })
    } else if (type === 'MOCK') popTo('MockExam', { examId: taken?.examId })
    else if (type === 'REAL') popTo('RealExam', taken)
    else goBack()
  }
}
