import { config } from '@/config'

/** What a WeChat chat shows of the campaign after the user has shared it. */
export const CAMPAIGN_PAGE = {
  title: 'Pelura双十一·护理课程大放送',
  description: '海量课程任选打包，分享领取9折红包，大家快来抢购！',
  link: `${config.domain}/double`,
  picture: config.campaignShareUrl,
}
