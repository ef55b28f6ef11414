import { config } from '@/config'
import type { SharedPage } from '@/platform/weChat'
import type { Position } from '@/services/recruit'
import { parseJson } from '@/utils/json'

/** What the apps share with a WeChat chat or the timeline. */
export const appShare = ({ id, positionName, positionInfo = '' }: Position): SharedPage => ({
  title: positionName,
  description: positionInfo.replace(/<[^>]*>/g, '').slice(0, 40),
  link: `${config.domain}${config.routerBase}/Recruit/PositionDetail?id=${encodeURIComponent(id)}`,
  picture: config.positionShareUrl,
})

/** What WeChat's own menu shares when the page is open in WeChat's browser. */
export function webShare(position?: Position): Partial<SharedPage> {
  if (!position) return {}
  const { positionName, salaryRange = '', companyName = '', education, workAddress } = position
  const address = parseJson<string[]>(workAddress, []).join(' ')
  return {
    title: `${positionName}（${salaryRange}）`,
    description: [
      `招聘单位：${companyName}，`,
      address && `工作地点：${address}，`,
      education && `学历：${education}`,
    ]
      .filter(Boolean)
      .join(''),
  }
}
