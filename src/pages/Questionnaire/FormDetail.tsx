/*
 * Turns a filled-in scale into a record for the server and a copy on the device. ScalePage loads
 * the scale and calls send with the typed answers; after send resolves it shows a success message,
 * and confirming that goes back.
 */
import dayjs from 'dayjs'
import { useNavigation } from '@/hooks/useNavigation'
import type { QuestionnaireScreens, ScreenProps } from '@/routes/routes'
import type { Answers } from '@/services/formRecord'
import { addFormData, editFormData } from '@/services/questionnaire'
import { useDispatch } from '@/store'
import { ScalePage } from './ScalePage'
import { findScaleGroup } from './scaleGroups'
import type { Scale } from './useScale'

/** One scale of a group, to be filled in or changed. */
export function FormDetail({ route }: ScreenProps<QuestionnaireScreens, 'FormDetail'>) {
  const { code, group = '', type } = route.params
  const dispatch = useDispatch()
  const { goBack } = useNavigation()

  async function send(answers: Answers, { formId, storage }: Scale) {
    const { userId, scales } = await storage.read()
    const record = { userId, formId, formData: JSON.stringify(answers) }
    const meetId = findScaleGroup(group)?.meetId ?? group
    // An entry stored under this code means that an earlier send went through, so the record is
    // edited. Otherwise it is added, and then it carries meetId.
    await dispatch(scales[code] ? editFormData(record) : addFormData({ ...record, meetId }))
    const fillDate = dayjs().format('YYYY-MM-DD HH:mm:ss')
    // Must come after the request: if that is rejected, no entry is stored, and the next attempt
    // is again sent as an addition.
    await storage.keep(code, { formId, formData: answers, fillDate })
  }

  return <ScalePage {...{ code, group, type, send }} failureText="表单提交有误" onDone={goBack} />
}
