import { useEffect } from 'react'
import { useRecord } from '@/hooks/useRecord'
import type { OpenedCourse } from '@/routes/routes'
import { getUnUsePackageCount } from '@/services/activity'
import { getCourses, getMainCourseLiveDetail } from '@/services/course/lessons'
import { useDispatch } from '@/store'
import { eventBus } from '@/utils/eventBus'

/** `credits` is the number of courses that the user has paid for, but not chosen yet. */
export function useCourse({ id, meetId }: OpenedCourse) {
  const dispatch = useDispatch()
  const course = useRecord(id, () => dispatch(getMainCourseLiveDetail(id, meetId)), '课程加载失败')
  const lessons = useRecord(id, () => dispatch(getCourses(id, meetId)))
  const credits = useRecord('credits', () => dispatch(getUnUsePackageCount()))

  const { reload } = lessons
  useEffect(() => eventBus.on('@study-recorded', reload), [reload])

  /** After a purchase, the lessons are unlocked and the credits may have changed. */
  async function reloadAll() {
    await Promise.all([course.reload(), lessons.reload(), credits.reload()])
  }
  return { course: { ...course, reload: reloadAll }, lessons, credits }
}

export type CourseRecords = ReturnType<typeof useCourse>
