/*
 * Answers the requests about invoices and the titles they are made out to. Both lists are kept per
 * user and start as deep copies of the sample data, so one user's changes don't reach the samples.
 * The handlers look up the sender's own list first, then search or change it in place.
 */
import type {
  getInvoicesList,
  getTitleDetail,
  getTitleList,
  InvoiceTitleRecord,
} from '@/services/user'
import { answers, found, page, Refusal, type Reply } from './answers'
import { invoices, invoiceTitles } from './data/invoices'
import { newId, perUser, type User } from './users'

/** The invoices of each user, and to whom they are made out. */
export const invoicesOf = perUser(() => structuredClone(invoices))
const titlesOf = perUser<InvoiceTitleRecord[]>(() => structuredClone(invoiceTitles))

const findTitle = (user: User, id: string) => found(titlesOf(user).find((title) => title.id === id))

export const invoiceAnswers = answers({
  'POST /mUserTitle/titles': ({ user, body }): Reply<typeof getTitleList> =>
    page(titlesOf(user), body, 'invoiceTitle'),

  'GET /mUserTitle/getMUserTitleById/:id': ({ user, params }): Reply<typeof getTitleDetail> =>
    findTitle(user, params.id),

  'POST /mUserTitle/addMUserTitle': ({ user, body }) => {
    // `id` and `userId` come after the body, so they replace any values sent. The new title goes
    // to the top of the list.
    titlesOf(user).unshift({ ...body, id: newId(), userId: user.info.userId })
  },

  'POST /mUserTitle/editMUserTitle': ({ user, body }) => {
    // Changes the stored title in place; fields that the body leaves out keep their values.
    Object.assign(findTitle(user, body.id), body)
  },

  'GET /mUserTitle/deleteMUserTitle/:id': ({ user, params }) => {
    const titles = titlesOf(user)
    // Relies on `found` to stop at an unknown id: `indexOf` would give -1, and `splice` would then
    // remove the last title.
    titles.splice(titles.indexOf(findTitle(user, params.id)), 1)
  },

  'POST /user/invoices': ({ user, body }): Reply<typeof getInvoicesList> => {
    const { invoiceStatus } = body
    // Without a status, all invoices pass. The comparison is strict, so the type must match as
    // well.
    const rows = invoicesOf(user).filter(
      (one) => !invoiceStatus || one.invoiceStatus === invoiceStatus,
    )
    return page(rows, body, 'invoiceTitle')
  },

  'POST /user/sendInvoice': ({ user, body }) => {
    const { invoiceStatus } = found(
      invoicesOf(user).find(({ invoiceDocNo }) => invoiceDocNo === body.invoiceDocNo),
    )
    // Only status 1 passes. Nothing is sent or stored.
    if (invoiceStatus !== 1) throw new Refusal('发票尚未开具')
  },
})
