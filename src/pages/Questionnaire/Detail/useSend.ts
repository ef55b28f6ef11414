import { isExpiredLogin } from '@/api/failure'
import { session } from '@/api/session'
import { submitStudy } from '@/hooks/studyRecords'
import type { QuestionnaireScreens } from '@/routes/routes'
import { confirmUser } from '@/services/auth/account'
import type { Answers, FormSchema } from '@/services/formRecord'
import { addFormData } from '@/services/questionnaire'
import type { Thunk } from '@/services/request'
import { useDispatch, useSelector } from '@/store'
import { answerStorage, getParticipant } from '../device'
import { needsLogin } from './useQuestionnaire'

/** Returns a function that sends the answers. A questionnaire of a course then counts as studied. */
export function useSend(params: QuestionnaireScreens['Detail']) {
  const { id, courseFid, courseId, courseTaskId, internshipTaskId } = params
  const dispatch = useDispatch()
  const token = useSelector(({ auth }) => auth.token)

  function recordStudy() {
    if (!courseFid || !courseId || !token) return
    const lesson = { courseFid, courseId }
    const record = {
      ...lesson,
      courseName: '',
      courseContentType: 3,
      videoDuration: 0,
      playbackProgress: 0,
    }
    const hasTask = courseTaskId || internshipTaskId
    submitStudy({
      record,
      view: hasTask ? { ...lesson, courseTaskId, internshipTaskId } : undefined,
    })
  }

  return async function send(schema: FormSchema, answers: Answers) {
    const { keep } = answerStorage(id)
    const sender = await dispatch(findSender())
    const userId = sender?.userId
    const participant = await getParticipant(userId)
    // A device that has created an id sends everything under it. Then the answers contain the user's own id.
    const sentAnswers = userId && userId !== participant ? { ...answers, userId } : answers
    const formData = JSON.stringify(sentAnswers)
    await dispatch(addFormData({ formId: id, formData, userId: participant }))
    recordStudy()
    // The server has the answers. If storing them fails, the user must not send them again.
    if (!needsLogin(schema) && sender) await keep(sentAnswers).catch(() => {})
  }
}

/** Resolves to undefined if the login has expired, because a colleague may be using the device now. */
const findSender = (): Thunk<Promise<{ userId?: string } | undefined>> => (dispatch) =>
  dispatch(confirmUser({ noLoginPopup: true })).catch((reason) =>
    isExpiredLogin(reason) ? undefined : session.person,
  )
