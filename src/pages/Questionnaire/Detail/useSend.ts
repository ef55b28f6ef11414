import { isExpiredLogin } from '@/api/failure'
import { session } from '@/api/session'
import { submitStudy } from '@/hooks/studyRecords'
import type { QuestionnaireScreens } from '@/routes/routes'
import { confirmUser } from '@/services/auth/account'
import type { Answers, FormSchema } from '@/services/formRecord'
import { addFormData } from '@/services/questionnaire'
import type { Thunk } from '@/services/request'
import { useDispatch, useSelector } from '@/store'
import { getParticipant, ownAnswers } from '../device'
import { needsLogin } from './useQuestionnaire'

/** Sends the answers to a questionnaire. Reached from a course, it counts as studied. */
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
    const { keep } = ownAnswers(id)
    const sender = await dispatch(findSender())
    const userId = sender?.userId
    const participant = await getParticipant(userId)
    const filed = userId && userId !== participant ? { ...answers, userId } : answers
    const formData = JSON.stringify(filed)
    await dispatch(addFormData({ formId: id, formData, userId: participant }))
    recordStudy()
    // They have arrived: nothing that fails from here on may make her send them again.
    if (!needsLogin(schema) && sender) await keep(filed).catch(() => {})
  }
}

/** Nobody over a lapsed login: a colleague may answer by then, and not as her who has left. */
const findSender = (): Thunk<Promise<{ userId?: string } | undefined>> => (dispatch) =>
  dispatch(confirmUser({ noLoginPopup: true })).catch((reason) =>
    isExpiredLogin(reason) ? undefined : session.person,
  )
