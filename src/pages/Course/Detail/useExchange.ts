import { useEffect, useState } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import { changeCourse } from '@/services/activity'
import { getMainCourseLiveDetail } from '@/services/course/lessons'
import type { Course } from '@/services/course/types'
import { useDispatch } from '@/store'
import type { CourseRecords } from './useCourse'

/** The exchanges under way, by course. The user may leave the page and open it again in the meantime. */
const underWay = new Map<string, Promise<void>>()

/**
 * Exchanges one of the user's credits for a course. Even after a failure, `isUnsettled` stays true until the
 * course has been loaded again. Otherwise a second press could use a second credit.
 */
export function useExchange(id: string, { course }: CourseRecords) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const [pending, setPending] = useState(() => underWay.get(id))
  const [outdated, setOutdated] = useState<Course>()

  const settle = useStableCallback(() => {
    setPending(undefined)
    setOutdated(course.record)
    course.reload()
  })
  useEffect(() => void pending?.then(settle, settle), [pending, settle])

  async function exchangeCredit({ courseName }: Course) {
    // An exchange that was sent before a reload of the page may have succeeded in the meantime.
    const latest = await dispatch(getMainCourseLiveDetail(id))
    if (latest?.isPayed !== 'Y') await dispatch(changeCourse({ id, courseName }))
  }

  const { submit: exchange } = useSubmit(async (course: Course) => {
    const exchange = exchangeCredit(course)
    underWay.set(id, exchange)
    setPending(exchange)
    await exchange.finally(() => underWay.delete(id))
    showAlert({ type: 'ok', title: '成功', info: '兑换成功' })
  }, '兑换失败')

  const isBusy = !!pending
  return { exchange, isBusy, isUnsettled: isBusy || (!!outdated && outdated === course.record) }
}
