import { useRef } from 'react'
import { useMessage } from '@/hooks/useMessage'
import { usePagedList } from '@/hooks/usePagedList'
import { addOnce } from '@/services/addOnce'
import { addCommentInfo, getCourseCommentList } from '@/services/course/lessons'
import { useDispatch, useSelector } from '@/store'

/** The comments on a course, and the one that she types. */
export function useComments(courseFid: string) {
  const dispatch = useDispatch()
  const name = useSelector(({ auth }) => auth.userInfo.userName)
  const list = usePagedList({ courseFid }, (query) => dispatch(getCourseCommentList(query)))
  /** It may have arrived, though she was told that it failed. */
  const failed = useRef('')

  const own = useMessage(async (text) => {
    const mayHaveArrived = failed.current === text
    failed.current = text
    await dispatch(
      addOnce(addCommentInfo(courseFid, text), {
        mayHaveArrived,
        list: (query) => getCourseCommentList({ ...query, courseFid }),
        isSame: ({ userName, content }) => userName === name && content === text,
      }),
    )
    failed.current = ''
    list.refresh()
  }, '评论发送失败')

  return { list, own }
}
