import { useState } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { useSubmit } from '@/hooks/useSubmit'
import { changeCourse } from '@/services/activity'
import type { Course } from '@/services/course/types'
import { useDispatch } from '@/store'
import type { CourseRecords } from './useCourse'

/**
 * Takes a course for one that she has paid for. Whatever came of it, nothing is offered again before
 * the course has been loaded anew: a second press could spend a second credit.
 */
export function useExchange(id: string, { course }: CourseRecords) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const [pressedOn, setPressedOn] = useState<Course>()

  const { submit: exchange, isBusy } = useSubmit(async ({ courseName }: Course) => {
    setPressedOn(course.record)
    try {
      await dispatch(changeCourse({ id, courseName }))
      showAlert({ type: 'ok', title: '成功', info: '兑换成功' })
    } finally {
      course.reload()
    }
  }, '兑换失败')

  return { exchange, isBusy, isUnsettled: !!pressedOn && pressedOn === course.record }
}
