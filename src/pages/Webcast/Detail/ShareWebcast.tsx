/*
 * Builds the title, text, link and picture under which a webcast is shared. The page's own sharing
 * and the button here both use `sharedWebcast`, so they offer the same content.
 */
import { IconButton } from '@/components/IconButton'
import { showSharePopup } from '@/components/SharePopup'
import { config } from '@/config'
import type { SharedPage } from '@/platform/weChat'
import type { Webcast } from '@/services/live/webcasts'

/** The link leads to the webcast, without the other parameters of this viewer's page. */
export const sharedWebcast = (webcast: Webcast): SharedPage => ({
  title: webcast.shareTitle || webcast.meetName,
  description: webcast.shareInfo || `直播时间：${webcast.liveTime ?? ''}`,
  link: `${config.domain}${config.routerBase}/video/detail/${encodeURIComponent(webcast.id)}`,
  picture: webcast.picUrl?.split(',')[0],
})

/**
 * The popup gets a function, so the content is built when the popup calls it.
 */
export const ShareWebcast = ({ webcast }: { webcast: Webcast }) => (
  <IconButton
    icon="share"
    label="分享"
    size={20}
    onPress={() => showSharePopup(() => sharedWebcast(webcast))}
  />
)
