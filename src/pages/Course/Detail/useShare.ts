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

/** Inside an address, these would end the code or change it. What the server has encoded stays so. */
const asPart = (code: string) => code.replace(/[+&#\s]/g, encodeURIComponent)

/** Lets her share a course by a link of her own, for which the platform gives her something. */
export function useShare(id: string, course?: Course) {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)

  async function makeLink() {
    const code = await dispatch(getShareParam({ type: 'course', shareId: id })).catch((reason) => {
      throw asFailure(reason, '获取分享数据失败')
    })
    const { domain, routerBase } = config
    return `${domain}${routerBase}/course/detail/${encodeURIComponent(id)}?shadeCode=${asPart(code)}`
  }

  const pageOf = ({ courseName, author = '', onlineTime = '', ...record }: Course) => ({
    title: courseName,
    description: `主讲：${author} 开课时间：${onlineTime}`,
    picture: record.courseSharingUrl || record.courseMainPic,
  })

  // WeChat's own menu shares the page without her link where there is none.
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
