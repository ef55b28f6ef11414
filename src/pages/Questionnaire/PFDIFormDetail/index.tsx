import { config } from '@/config'
import { openPage } from '@/platform/webPage'
import type { QuestionnaireScreens, ScreenProps } from '@/routes/routes'
import type { Answers } from '@/services/formRecord'
import { addOrUpdateFormData, getFormData } from '@/services/questionnaire'
import { useDispatch } from '@/store'
import { ScalePage } from '../ScalePage'
import { changeSection } from './changeSection'

/** The id of this follow-up study on the server. */
const topicId = '6'

/** One section of a participant's answers in a follow-up study. */
export function PFDIFormDetail({ route }: ScreenProps<QuestionnaireScreens, 'PFDIFormDetail'>) {
  const { code, userId, formName, type = 'EDIT' } = route.params
  const dispatch = useDispatch()

  async function send(answers: Answers) {
    const record = await dispatch(getFormData({ topicId, userId }))
    const data = changeSection(record, formName, answers)
    await dispatch(addOrUpdateFormData({ topicId, userId, data, isCache: 'N', formName }))
  }

  return (
    <ScalePage
      {...{ code, type, send }}
      group="PFDIFORM"
      // A device may serve several participants, each with several sections.
      section={`_${userId}_${formName}`}
      failureText="问卷提交有误"
      onDone={() => openPage(config.pfdiFollowUpPage)}
    />
  )
}
