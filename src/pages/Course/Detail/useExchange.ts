import { useEffect, useState } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import { changeCourse } from '@/services/activity'
import { getMainCourseLiveDetail } from '@/services/course/lessons'
import type { Course } from '@/services/course/types'
import { useDispatch } from '@/store'
import type { CourseRecords } from './useCourse'

/** The exchanges under way, by their courses. She may leave the page meanwhile, and open it again. */
const underWay = new Map<string, Promise<void>>()

/**
 * Takes a course for one that she has paid for. Whatever came of it, nothing is offered again before
 * the course has been loaded anew: a second press could spend a second credit.
 */
export function useExchange(id: string, { course }: CourseRecords) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const [awaited, setAwaited] = useState(() => underWay.get(id))
  const [outdated, setOutdated] = useState<Course>()

  const settle = useStableCallback(() => {
    setAwaited(undefined)
    setOutdated(course.record)
    course.reload()
  })
  useEffect(() => void awaited?.then(settle, settle), [awaited, settle])

  async function take({ courseName }: Course) {
    // After a reload of the page, the platform may have finished an earlier exchange by now.
    const latest = await dispatch(getMainCourseLiveDetail(id))
    if (latest?.isPayed !== 'Y') await dispatch(changeCourse({ id, courseName }))
  }

  const { submit: exchange } = useSubmit(async (course: Course) => {
    const exchange = take(course)
    underWay.set(id, exchange)
    setAwaited(exchange)
    await exchange.finally(() => underWay.delete(id))
    showAlert({ type: 'ok', title: '成功', info: '兑换成功' })
  }, '兑换失败')

  const isBusy = !!awaited
  return { exchange, isBusy, isUnsettled: isBusy || (!!outdated && outdated === course.record) }
}
