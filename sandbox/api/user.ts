/*
 * Serves the personal pages of a user: favourites, meetings, messages, coupons, invoices and
 * promotion. Messages, invoice titles and the promoter flag are kept for each user and changed in
 * place by the routes. Favourites, meetings and orders belong to other modules and are only read
 * here. Invoices are partly derived from the orders on each request, so a change to such a row
 * would not last.
 */
import type {
  getCouponList,
  getHealthScienceCollect,
  getInvoicesList,
  getMeetingList,
  getNoticeMessageDetail,
  getNoticeMessages,
  getPromoterQrcode,
  getPromotionInfo,
  getTitleDetail,
  getTitleList,
  getUnreadCount,
  InvoiceRecord,
  InvoiceTitleRecord,
} from '@/services/user'
import { articles } from '../data/articles'
import { coupons } from '../data/coupons'
import { invoices, invoiceTitles } from '../data/invoices'
import { newInbox } from '../data/messages'
import { CANCELLED, ordersOf } from '../orders'
import { found, page, Refusal, type Reply, userRoutes } from '../routes'
import { newId, perUser, type User } from '../users'
import { joinedMeetings } from './meet'
import { favourites } from './science'

/**
 * `newInbox` is passed uncalled, so that `perUser` can make an inbox for each user.
 */
const inbox = perUser(newInbox)
const promoters = perUser(() => ({ hasApplied: false }))

/** An invoice is requested with an order, and issued by hand. */
const invoicesOf = (user: User): InvoiceRecord[] => [
  ...ordersOf(user).flatMap(({ docNo, amount, ticketInfo: { invoiceTitle } = {}, payStatus }) =>
    invoiceTitle && payStatus !== CANCELLED
      ? {
          id: docNo,
          invoiceDocNo: docNo,
          invoiceTitle,
          invoiceAmount: Number(amount),
          invoiceStatus: 2,
        }
      : [],
  ),
  ...invoices,
]

/**
 * The clone gives each user her own titles. Without it, an edit would change the shared data and
 * show up for everybody.
 */
const titlesOf = perUser<InvoiceTitleRecord[]>(() => structuredClone(invoiceTitles))

/**
 * Searches only the titles of this user, so the id of another user's title finds nothing.
 */
const findTitle = (user: User, id: string) => found(titlesOf(user).find((title) => title.id === id))

export const user = userRoutes({
  'POST /healthScienceCollect/healthScienceCollects': ({
    user,
    body,
  }): Reply<typeof getHealthScienceCollect> => {
    // The set is copied into an array because sets have no `reverse`. The copy runs from the
    // newest favourite to the oldest and leaves the set alone.
    const rows = [...favourites(user)].reverse().flatMap((id) => {
      const article = found(articles.find((one) => one.id === id))
      const { articleType, title, subtitle, headImg, publishDate } = article
      // The article's `articleType` goes out as `articalType`, the spelling that the filter below
      // and the request use.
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
    // `message` is the object in the inbox, so this also lowers the unread count. The reply
    // already shows the message as read.
    message.isRead = true
    return message
  },

  'POST /user/markNoticeMessagesRead': ({ user }) => {
    for (const message of inbox(user)) message.isRead = true
  },

  'POST /userCoupon/list': ({ body }): Reply<typeof getCouponList> =>
    page(
      coupons.filter(({ isUsed }) => isUsed === body.isUsed),
      body,
    ),

  'POST /mUserTitle/titles': ({ user, body }): Reply<typeof getTitleList> =>
    page(titlesOf(user), body, 'invoiceTitle'),

  'GET /mUserTitle/getMUserTitleById/:id': ({ user, params }): Reply<typeof getTitleDetail> =>
    findTitle(user, params.id),

  'POST /mUserTitle/addMUserTitle': ({ user, body }) => {
    // The new id and the owner come after `body`, so they replace whatever the client sent. New
    // titles go to the front of the list.
    titlesOf(user).unshift({ ...body, id: newId(), userId: user.info.userId })
  },

  'POST /mUserTitle/editMUserTitle': ({ user, body }) => {
    // Fields that the body leaves out keep their values.
    Object.assign(findTitle(user, body.id), body)
  },

  'GET /mUserTitle/deleteMUserTitle/:id': ({ user, params }) => {
    const titles = titlesOf(user)
    // `indexOf` compares by identity, which works because `findTitle` returns the element of this
    // very list and not a copy.
    titles.splice(titles.indexOf(findTitle(user, params.id)), 1)
  },

  'POST /user/invoices': ({ user, body }): Reply<typeof getInvoicesList> => {
    const { invoiceStatus } = body
    // Without a status all invoices stay. Those derived from orders have the status 2, and
    // cancelled orders yield none.
    const rows = invoicesOf(user).filter(
      (one) => !invoiceStatus || one.invoiceStatus === invoiceStatus,
    )
    return page(rows, body, 'invoiceTitle')
  },

  'POST /user/sendInvoice': ({ user, body }) => {
    const { invoiceStatus } = found(
      invoicesOf(user).find(({ invoiceDocNo }) => invoiceDocNo === body.invoiceDocNo),
    )
    // Only an invoice with the status 1 can be sent, so one derived from an order is refused here.
    if (invoiceStatus !== 1) throw new Refusal('发票尚未开具')
  },

  'POST /promotion/share/applyShareUser': ({ user }) => {
    const promoter = promoters(user)
    if (promoter.hasApplied) throw new Refusal('您已经是推广员')
    // From now on `myPromotionShareLink` returns a link instead of nothing, and a second
    // application is refused.
    promoter.hasApplied = true
  },

  'GET /promotion/share/myPromotionShareLink': ({ user }): Reply<typeof getPromoterQrcode> =>
    promoters(user).hasApplied ? `{site}/home?promoter=${user.info.userId}` : undefined,

  'GET /promotion/share/getMyObject': ({ user }): Reply<typeof getPromotionInfo> => ({
    userName: user.info.userName,
    batchNo: '2026-08',
    loginCount: 36,
    registerCount: 12,
    courseOrderCount: 4,
    vipOrderCount: 1,
  }),
})
