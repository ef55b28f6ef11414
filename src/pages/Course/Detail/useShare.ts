import { asFailure } from '@/api/failure'
import { showSharePopup } from '@/components/SharePopup'
import { toast } from '@/components/Toast/toasts'
import { config } from '@/config'
import { useMiniProgramTitle } from '@/hooks/useMiniProgramTitle'
import { useRecord } from '@/hooks/useRecord'
import { useSharedPage } from '@/hooks/useSharedPage'
import { isWeChat } from '@/platform/browser'
import { getShareParam } from '@/services/course/purchase'
import type { Course } from '@/services/course/types'
import { useDispatch, useSelector } from '@/store'

/** Encodes only the characters that would break the link: the server has already encoded the others. */
const encode = (code: string) => code.replace(/[+&#\s]/g, encodeURIComponent)

/** Shares a course with a personal link. The user can get free courses when friends open it. */
export function useShare(id: string, course?: Course) {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)

  async function makeLink() {
    const code = await dispatch(getShareParam({ type: 'course', shareId: id })).catch((reason) => {
      throw asFailure(reason, '获取分享数据失败')
    })
    const { domain, routerBase } = config
    return `${domain}${routerBase}/course/detail/${encodeURIComponent(id)}?shadeCode=${encode(code)}`
  }

  const pageOf = ({ courseName, author = '', onlineTime = '', ...record }: Course) => ({
    title: courseName,
    description: `主讲：${author} 开课时间：${onlineTime}`,
    picture: record.courseSharingUrl || record.courseMainPic,
  })

  // If there is no personal link, WeChat's own menu shares the address of the page.
  const { record: link, isLoading } = useRecord(
    id,
    async () => (isWeChat() && isSignedIn ? makeLink() : undefined),
    '获取分享数据失败',
  )
  useSharedPage(course && !isLoading ? { ...pageOf(course), link } : {})
  useMiniProgramTitle(course?.courseName)

  return function share() {
    if (!course) return void toast.show('分享失败，无法获取课程信息')
    showSharePopup(async () => ({ ...pageOf(course), link: await makeLink() }))
  }
}
