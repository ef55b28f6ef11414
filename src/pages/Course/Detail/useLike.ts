import { useState } from 'react'
import { useSubmit } from '@/hooks/useSubmit'
import { addGood } from '@/services/course/lessons'
import type { Course } from '@/services/course/types'
import { useDispatch } from '@/store'

/**
 * Likes a course, or removes the like. The user's choice is shown at once. It is also applied to each `record`
 * that loads later, because the response may be older than the choice.
 */
export function useLike(id: string, record?: Course) {
  const dispatch = useDispatch()
  const [chosen, choose] = useState<string>()
  const course = record && chosen ? withLike(record, chosen) : record

  const { submit: like } = useSubmit(async () => {
    if (!course) return
    const likeStatus = course.likeStatus === 'Y' ? 'N' : 'Y'
    choose(likeStatus)
    try {
      await dispatch(addGood(id, 'course', likeStatus))
    } catch (reason) {
      choose(chosen)
      throw reason
    }
  }, '操作失败')

  return { course, like }
}

function withLike(course: Course, likeStatus: string): Course {
  const likes = Number(likeStatus === 'Y') - Number(course.likeStatus === 'Y')
  return { ...course, likeStatus, dianZan: Number(course.dianZan ?? 0) + likes }
}
