import { useRef } from 'react'
import { useMessage } from '@/hooks/useMessage'
import { usePagedList } from '@/hooks/usePagedList'
import { addOnce } from '@/services/addOnce'
import { addCommentInfo, getCourseCommentList } from '@/services/course/lessons'
import { useDispatch, useSelector } from '@/store'

export function useComments(courseFid: string) {
  const dispatch = useDispatch()
  const name = useSelector(({ auth }) => auth.userInfo.userName)
  const list = usePagedList({ courseFid }, (query) => dispatch(getCourseCommentList(query)))
  /** The last text whose request failed. The server may have received it, and only the response got lost. */
  const failedText = useRef('')

  const ownComment = useMessage(async (text) => {
    const mayHaveArrived = failedText.current === text
    failedText.current = text
    await dispatch(
      addOnce(addCommentInfo(courseFid, text), {
        mayHaveArrived,
        list: (query) => getCourseCommentList({ ...query, courseFid }),
        isSame: ({ userName, content }) => userName === name && content === text,
      }),
    )
    failedText.current = ''
    list.refresh()
  }, '评论发送失败')

  return { list, ownComment }
}
