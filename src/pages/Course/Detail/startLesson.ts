import { ownStorage } from '@/api/ownStorage'
import type { VideoProgress } from '@/components/Video'
import { submitStudy, unsentProgress, VIDEO } from '@/hooks/studyRecords'
import type { OpenedCourse } from '@/routes/routes'
import { addStudyRecord, getCourseInfo } from '@/services/course/lessons'
import type { Lesson } from '@/services/course/types'
import type { Thunk } from '@/services/request'

const MINUTE = 60

let starts = 0

export type PlayingLesson = {
  /** Different for each start, also of the same lesson. */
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
 * Prepares a video lesson, which begins where the user has stopped the last time. Its callbacks report each
 * further minute and the end to the server.
 */
export const startLesson =
  (lesson: Lesson, course: OpenedCourse): Thunk<Promise<PlayingLesson>> =>
  async (dispatch, getState) => {
    const { id: courseFid, meetId, courseTaskId, internshipTaskId } = course
    const place = { courseFid, courseId: lesson.id }
    const own = ownStorage()
    const login = () => getState().auth.token
    /** The user's progress, and the login with which it was loaded. */
    let progress = { login: '', position: 0, isLearned: false }
    /** Set when a visitor has watched the lesson to its end, which is reported once she signs in. */
    let unreportedEnd = 0

    async function loadLesson() {
      const currentLogin = login()
      // Read first. Otherwise, a record that is sent meanwhile could be missing here and in the response.
      const unsent = await unsentProgress(lesson.id)
      const info = await dispatch(getCourseInfo({ id: lesson.id, meetId }))
      const isLearned = unsent.isLearned || info.hasStudyStatus === 1
      const learned = isLearned ? 0 : Math.max(unsent.position, Number(info.learnedDuration ?? 0))
      progress = { login: currentLogin, position: Math.max(progress.position, learned), isLearned }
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

    const videoUrl = await loadLesson()
    // The caller shows its own message for a failure without one.
    if (!videoUrl) throw {}
    starts += 1
    return {
      key: starts,
      lesson,
      videoUrl,
      isLearned: progress.isLearned,
      startAt: progress.position,

      async onProgress({ currentTime, duration }) {
        if (!login() || progress.isLearned || currentTime - progress.position <= MINUTE) return
        progress.position = currentTime
        if (progress.login !== login()) {
          // The user has signed in during the lesson, and the server may know of more progress. If it doesn't
          // respond now, it is asked again a minute later.
          const isLoaded = await loadLesson().catch(() => false)
          if (!isLoaded || progress.isLearned || progress.position > currentTime) return
        }
        submitStudy({ record: recordOf(currentTime, duration), isUnderWay: true }, own)
      },

      onEnd(duration) {
        progress.position = duration
        if (login()) return submitEnd(duration)
        unreportedEnd = duration
        // The server refuses this request, and that opens the login prompt.
        dispatch(addStudyRecord(recordOf(duration, duration))).catch(() => {})
      },

      onSignIn() {
        if (unreportedEnd) submitEnd(unreportedEnd)
        unreportedEnd = 0
      },
    }
  }
