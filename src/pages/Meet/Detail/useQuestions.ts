import dayjs from 'dayjs'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { checkQuestionnaire } from '@/services/meet/questionnaires'
import type { MeetInfo } from '@/services/meet/types'
import { useDispatch } from '@/store'

/** Opens a questionnaire of a meeting, if it is open now and the user may answer it. */
export function useQuestions({ id: meetId, ...meeting }: MeetInfo) {
  const { formQuestionStartDate: start, formQuestionEndDate: end } = meeting
  const dispatch = useDispatch()
  const { navigate } = useNavigation()

  return async function openQuestions(formId: string) {
    if (!start || !end) return toast.show('不在问卷时间范围内')
    const now = dayjs()
    if (!now.isAfter(start) || !now.isBefore(end)) {
      return toast.show(`不在问卷时间范围内\n${start} 至 ${end}`)
    }
    await dispatch(checkQuestionnaire(meetId, formId))
    navigate('Meet', { screen: 'MeetQuestionnaire', params: { meetId, formId } })
  }
}
