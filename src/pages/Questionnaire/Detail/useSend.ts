import { session } from '@/api/session'
import type { QuestionnaireScreens } from '@/navigation/routes'
import { findUser } from '@/services/auth'
import { addStudyRecord } from '@/services/course'
import type { Answers, FormSchema } from '@/services/formRecord'
import { addFormData } from '@/services/questionnaire'
import { createViewRecord } from '@/services/task'
import { useDispatch, useSelector } from '@/store'
import { getParticipant, ownAnswers } from './device'
import { needsLogin } from './useQuestionnaire'

/** Sends the answers to a questionnaire. Reached from a course, it counts as studied. */
export function useSend(params: QuestionnaireScreens['Detail']) {
  const { id, courseFid, courseId, courseTaskId, internshipTaskId } = params
  const dispatch = useDispatch()
  const token = useSelector(({ auth }) => auth.token)

  async function recordStudy() {
    if (!courseFid || !courseId || !token) return
    const lesson = { courseFid, courseId }
    await dispatch(
      addStudyRecord({
        ...lesson,
        courseName: '',
        courseContentType: 3,
        videoDuration: 0,
        playbackProgress: 0,
      }),
    )
    if (courseTaskId || internshipTaskId) {
      await dispatch(createViewRecord({ ...lesson, courseTaskId, internshipTaskId }))
    }
  }

  return async function send(schema: FormSchema, answers: Answers) {
    const { keep } = ownAnswers(id)
    const { userId } = await dispatch(findUser({ noLoginPopup: true })).catch(() => session.person)
    const participant = await getParticipant(userId)
    const filed = userId && userId !== participant ? { ...answers, userId } : answers
    const formData = JSON.stringify(filed)
    await dispatch(addFormData({ formId: id, formData, userId: participant }))
    // They have arrived: nothing that fails from here on may make her send them again.
    await Promise.allSettled([recordStudy(), needsLogin(schema) || keep(filed)])
  }
}
