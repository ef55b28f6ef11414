import { useState } from 'react'
import { useSubmit } from '@/hooks/useSubmit'
import { addGood } from '@/services/course/lessons'
import type { Course } from '@/services/course/types'
import { useDispatch } from '@/store'

/** Likes a course, or takes that back. It shows at once, over the record as it was loaded. */
export function useLike(id: string, record?: Course) {
  const dispatch = useDispatch()
  const [change, setChange] = useState<{ of: Course; likeStatus: string }>()
  const changed = change?.of === record ? change?.likeStatus : undefined
  const course = record && changed ? withLike(record, changed) : record

  const { submit: like } = useSubmit(async () => {
    if (!record) return
    const likeStatus = course?.likeStatus === 'Y' ? 'N' : 'Y'
    setChange({ of: record, likeStatus })
    try {
      await dispatch(addGood(id, 'course', likeStatus))
    } catch (reason) {
      setChange(change)
      throw reason
    }
  }, '操作失败')

  return { course, like }
}

function withLike(course: Course, likeStatus: string): Course {
  const likes = Number(likeStatus === 'Y') - Number(course.likeStatus === 'Y')
  return { ...course, likeStatus, dianZan: Number(course.dianZan ?? 0) + likes }
}
