/*
 * Takes a pressed lesson through the sign-in check, the subscription and the way of opening that
 * fits it: the `onPlay` callback, the file viewer or the questionnaire screen. `open` controls the
 * order and catches the failures of all later steps. Since those steps wait for the server,
 * `isWanted` is asked again before something is shown, so an outdated press or a page without
 * focus stays quiet.
 */
import { useRef, useState } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { showFailure } from '@/components/Toast/toasts'
import { submitStudy } from '@/hooks/studyRecords'
import { useLatestRequest } from '@/hooks/useLatestRequest'
import { useNavigation } from '@/hooks/useNavigation'
import { isDocument, kindOfFile, useOpenFile } from '@/hooks/useOpenFile'
import { isWeapp } from '@/platform/browser'
import type { OpenedCourse } from '@/routes/routes'
import { addStudyRecord, onSubscribe } from '@/services/course/lessons'
import type { Course, Lesson } from '@/services/course/types'
import { useDispatch, useSelector } from '@/store'
import { eventBus } from '@/utils/eventBus'

const DOCUMENT = 1

type Options = {
  opened: OpenedCourse
  course?: Course
  onPlay: (lesson: Lesson) => Promise<void>
  onSubscribed: () => void
}

/** Opens a video, a document or a questionnaire. If the user presses two lessons, only the last one opens. */
export function useOpenLesson({ opened, course, onPlay, onSubscribed }: Options) {
  const { id: courseFid, courseTaskId, internshipTaskId } = opened
  const dispatch = useDispatch()
  const { navigate, isFocused } = useNavigation()
  const { showConfirm } = useDialog()
  const openFile = useOpenFile()
  const { begin } = useLatestRequest()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  // Holds the same id as `openingId`. The state changes only with the next render, while the ref
  // already stops a second press on the same lesson before that.
  const underWay = useRef('')
  const [openingId, setOpeningId] = useState('')

  /** Adds the course to the user's courses when she opens a lesson of it for the first time. */
  async function subscribe() {
    const hasAccess = course?.isFree === 'Y' || course?.isPayed === 'Y'
    // While `course` is still loading, `hasAccess` is false: nothing is subscribed, but the lesson
    // opens all the same.
    if (!isSignedIn || !hasAccess || course.isSubscribe) return
    await dispatch(onSubscribe(courseFid, 'Y'))
    onSubscribed()
  }

  async function recordDocument({ id: courseId, title: courseName }: Lesson) {
    if (!isSignedIn) return
    const lesson = { courseFid, courseId }
    const kind = { courseContentType: DOCUMENT, videoDuration: 0, playbackProgress: 0 }
    await dispatch(addStudyRecord({ ...lesson, courseName, ...kind }))
    eventBus.emit('@study-recorded')
    // Only a course opened from a task reports the view as well. The call isn't awaited, so the
    // document doesn't wait for it.
    if (courseTaskId || internshipTaskId) {
      submitStudy({ view: { ...lesson, courseTaskId, internshipTaskId } })
    }
  }

  async function show(lesson: Lesson, isWanted: () => boolean) {
    const { id: courseId, url = '', title, paperId } = lesson
    if (lesson.isVideo) return onPlay(lesson)
    if (isDocument(url)) {
      await recordDocument(lesson)
      // Recording took at least one request when signed in, so the user may have left or pressed
      // another lesson by now.
      if (isWanted()) await openFile(url, title)
      return
    }
    // Objects thrown here reach the `catch` in `open`, which passes them to `showFailure`.
    if (kindOfFile(url) !== 'questionnaire' || isWeapp()) throw { msg: '暂不支持该文件格式！' }
    if (!paperId) throw { msg: '问卷ID配置错误' }
    const params = { id: paperId, courseFid, courseId, courseTaskId, internshipTaskId }
    navigate('Questionnaire', { screen: 'Detail', params })
  }

  async function open(lesson: Lesson) {
    if (underWay.current === lesson.id) return
    // A course that hasn't loaded counts as not free, so a visitor is asked to sign in.
    if (course?.isFree !== 'Y' && !isSignedIn) {
      return showConfirm({
        type: 'warn',
        title: '提示',
        info: '请先登录',
        onOk: () => navigate('Auth', { screen: 'Login', params: { back: true } }),
      })
    }
    const isLatest = begin()
    const isWanted = () => isLatest() && isFocused()
    const mark = (id: string) => {
      underWay.current = id
      setOpeningId(id)
    }
    mark(lesson.id)
    try {
      await subscribe()
      if (isWanted()) await show(lesson, isWanted)
    } catch (reason) {
      if (isWanted()) showFailure(reason, '课程打开失败')
    }
    // If lesson A is pressed and then B, A's end must not clear B's mark. Focus doesn't matter
    // here: the mark must also go after `navigate` has left the page.
    if (isLatest()) mark('')
  }

  return { open, openingId }
}
