import type {
  getHealthScienceCollect,
  getMeetingList,
  getNoticeMessageDetail,
  getNoticeMessages,
  getUnreadCount,
} from '@/services/user'
import { answers, found, page, type Reply } from '../answers'
import { couponAnswers } from '../coupons'
import { articles } from '../data/articles'
import { newInbox } from '../data/messages'
import { invoiceAnswers } from '../invoices'
import { promoterAnswers } from '../promoters'
import { perUser } from '../users'
import { joinedMeetings } from './meet'
import { favourites } from './science'

const inbox = perUser(newInbox)

const own = answers({
  'POST /healthScienceCollect/healthScienceCollects': ({
    user,
    body,
  }): Reply<typeof getHealthScienceCollect> => {
    const rows = [...favourites(user)].reverse().flatMap((id) => {
      const article = found(articles.find((one) => one.id === id))
      const { articleType, title, subtitle, headImg, publishDate } = article
      return { id, articalType: articleType, title, subtitle, headImg, publishDate }
    })
    const ofKind = rows.filter(
      ({ articalType }) => !body.articalType || articalType === body.articalType,
    )
    return page(ofKind, body, 'title')
  },

  'POST /user/myMeets': ({ user, body }): Reply<typeof getMeetingList> =>
    page(joinedMeetings(user), body, 'meetName'),

  'GET /user/getUnreadCount': ({ user }): Reply<typeof getUnreadCount> =>
    inbox(user).filter(({ isRead }) => !isRead).length,

  'POST /user/noticeMessages': ({ user, body }): Reply<typeof getNoticeMessages> =>
    page(inbox(user), body),

  'GET /user/noticeMessage/:id': ({ user, params }): Reply<typeof getNoticeMessageDetail> => {
    const message = found(inbox(user).find(({ id }) => id === params.id))
    message.isRead = true
    return message
  },

  'POST /user/markNoticeMessagesRead': ({ user }) => {
    for (const message of inbox(user)) message.isRead = true
  },
})

export const user = [...own, ...couponAnswers, ...promoterAnswers, ...invoiceAnswers]
