import { ownStorage } from '@/api/ownStorage'
import type { VideoProgress } from '@/components/Video'
import { submitStudy, unsentProgress, VIDEO } from '@/hooks/studyRecords'
import type { OpenedCourse } from '@/routes/routes'
import { addStudyRecord, getCourseInfo } from '@/services/course/lessons'
import type { Lesson } from '@/services/course/types'
import type { Thunk } from '@/services/request'

const MINUTE = 60

let starts = 0

/** A video lesson that plays. */
export type Start = {
  /** Each start is another one, also of the same lesson. */
  key: number
  lesson: Lesson
  videoUrl: string
  isLearned: boolean
  startAt: number
  onProgress: (progress: VideoProgress) => void
  onEnd: (duration: number) => void
  onSignIn: () => void
}

/**
 * Begins a video lesson where she has left it. From then on the platform hears of each further minute
 * that she has watched, and of the end.
 */
export const startLesson =
  (lesson: Lesson, course: OpenedCourse): Thunk<Promise<Start>> =>
  async (dispatch, getState) => {
    const { id: courseFid, meetId, courseTaskId, internshipTaskId } = course
    const place = { courseFid, courseId: lesson.id }
    const own = ownStorage()
    const login = () => getState().auth.token
    /** How far she has come, and for whom the platform was asked. */
    let known = { login: '', position: 0, isLearned: false }
    /** The end that a visitor has reached: it counts once she has signed in. */
    let endOfVisitor = 0

    async function ask() {
      const asker = login()
      // First: what leaves the device meanwhile, the platform knows when it answers.
      const unsent = await unsentProgress(lesson.id)
      const info = await dispatch(getCourseInfo({ id: lesson.id, meetId }))
      const isLearned = unsent.isLearned || info.hasStudyStatus === 1
      const learned = isLearned ? 0 : Math.max(unsent.position, Number(info.learnedDuration ?? 0))
      known = { login: asker, position: Math.max(known.position, learned), isLearned }
      return info.videoUrl
    }

    const recordOf = (position: number, duration: number) => ({
      ...place,
      courseName: lesson.title,
      courseContentType: VIDEO,
      videoDuration: Math.ceil(duration),
      playbackProgress: Math.ceil(position),
    })

    function submitEnd(duration: number) {
      const hasTask = courseTaskId || internshipTaskId
      const view = hasTask ? { ...place, courseTaskId, internshipTaskId } : undefined
      submitStudy({ record: recordOf(duration, duration), view }, own)
    }

    const videoUrl = await ask()
    if (!videoUrl) throw {}
    starts += 1
    return {
      key: starts,
      lesson,
      videoUrl,
      isLearned: known.isLearned,
      startAt: known.position,

      async onProgress({ currentTime, duration }) {
        if (!login() || known.isLearned || currentTime - known.position <= MINUTE) return
        known.position = currentTime
        if (known.login !== login()) {
          // Signed out, she began at 0: the platform may know more of her. If not now, it says so later.
          const hasAnswer = await ask().catch(() => false)
          if (!hasAnswer || known.isLearned || known.position > currentTime) return
        }
        submitStudy({ record: recordOf(currentTime, duration), isUnderWay: true }, own)
      },

      onEnd(duration) {
        known.position = duration
        if (login()) return submitEnd(duration)
        endOfVisitor = duration
        // The platform answers with the prompt to sign in.
        dispatch(addStudyRecord(recordOf(duration, duration))).catch(() => {})
      },

      onSignIn() {
        if (endOfVisitor) submitEnd(endOfVisitor)
        endOfVisitor = 0
      },
    }
  }
