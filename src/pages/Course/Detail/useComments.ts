import { useRef } from 'react'
import { useMessage } from '@/hooks/useMessage'
import { usePagedList } from '@/hooks/usePagedList'
import { addOnce } from '@/services/addOnce'
import { findUser } from '@/services/auth/account'
import { addCommentInfo, getCourseCommentList } from '@/services/course/lessons'
import { useDispatch } from '@/store'

export function useComments(courseFid: string) {
  const dispatch = useDispatch()
  const list = usePagedList({ courseFid }, (query) => dispatch(getCourseCommentList(query)))
  /** The last text whose request failed. The server may have received it, and only the response got lost. */
  const failedText = useRef('')

  const ownComment = useMessage(async (text) => {
    const mayHaveArrived = failedText.current === text
    failedText.current = text
    // Her record may have been lost, too. Without her name, the earlier comment couldn't be found.
    const { userName: name } = mayHaveArrived ? await dispatch(findUser()) : {}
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
