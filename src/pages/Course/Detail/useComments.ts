import { useState } from 'react'
import { useLogin } from '@/hooks/useLogin'
import { usePagedList } from '@/hooks/usePagedList'
import { useSubmit } from '@/hooks/useSubmit'
import { addCommentInfo, getCourseCommentList } from '@/services/course/lessons'
import { useDispatch } from '@/store'

/** The comments on a course, and the one that she types. */
export function useComments(courseFid: string) {
  const dispatch = useDispatch()
  const [text, type] = useState('')
  const list = usePagedList({ courseFid }, (query) => dispatch(getCourseCommentList(query)))

  const { submit: send, isBusy } = useSubmit(async () => {
    await dispatch(addCommentInfo(courseFid, text))
    type('')
    list.refresh()
  }, '评论发送失败')

  useLogin({ onSignOut: () => type('') })

  return { list, text, type, isBusy, send: () => text && send() }
}

export type Comments = ReturnType<typeof useComments>
