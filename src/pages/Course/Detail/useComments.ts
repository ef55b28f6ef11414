import { useMessage } from '@/hooks/useMessage'
import { usePagedList } from '@/hooks/usePagedList'
import { addCommentInfo, getCourseCommentList } from '@/services/course/lessons'
import { useDispatch } from '@/store'

/** The comments on a course, and the one that she types. */
export function useComments(courseFid: string) {
  const dispatch = useDispatch()
  const list = usePagedList({ courseFid }, (query) => dispatch(getCourseCommentList(query)))
  const own = useMessage(async (text) => {
    await dispatch(addCommentInfo(courseFid, text))
    list.refresh()
  }, '评论发送失败')
  return { list, own }
}
