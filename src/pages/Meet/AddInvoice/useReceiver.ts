import { useRecord } from '@/hooks/useRecord'
import { formAnswers } from '@/services/formRecord'
import { getMeetDynamicForm } from '@/services/meet/registration'
import { useDispatch, useSelector } from '@/store'

/** The suggested receiver of an invoice: from the user's registration for the meeting, or from her profile. */
export function useReceiver(meetId: string) {
  const dispatch = useDispatch()
  const user = useSelector(({ auth }) => auth.userInfo)
  const { record: answers } = useRecord(meetId, async () =>
    formAnswers(await dispatch(getMeetDynamicForm(meetId))),
  )
  return {
    joinName: answers?.userName || user.userName,
    cellPhone: answers?.cellPhone || user.cellPhone,
    email: answers?.email || user.email,
  }
}
