import { useRecord } from '@/hooks/useRecord'
import { formAnswers } from '@/services/formRecord'
import { getMeetDynamicForm } from '@/services/meet/registration'
import { useDispatch, useSelector } from '@/store'

/** Who is to get the invoice: as she registered for the meeting, else as the platform knows her. */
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
