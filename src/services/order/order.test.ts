/*
 * Checks how orders are reshaped for their pages and which bodies are sent when one is created.
 * `meetOrder` is called directly because it is a pure mapping; the other tests run whole actions
 * through `carryOut`.
 */
import { carryOut } from '../testing'
import {
  addOrder,
  confirmOrder,
  getOrderNewDetail,
  type MeetOrderRecord,
  meetOrder,
} from './orders'

/**
 * What the page receives if there is no ticket: empty strings instead of undefined. The second
 * case overrides just the fields its ticket contains.
 */
const noTicket = { hasInvoice: false, invoiceTitle: '', joinName: '', cellPhone: '', email: '' }

test.each([
  ['without an invoice', undefined, noTicket],
  [
    'with an invoice',
    { invoiceTitle: '市一医院', email: 'a@b.cn' },
    { ...noTicket, hasInvoice: true, invoiceTitle: '市一医院', email: 'a@b.cn' },
  ],
])('the order of a meeting %s', async (_, ticketInfo, invoice) => {
  // `company` isn't renamed by the mapping, so it shows that the remaining fields of `orderInfo`
  // pass through.
  const orderInfo = { docNo: 'D1', meetName: '年会', amount: 800, payStatus: 1, company: '市一' }
  const reply = { id: '1', orderInfo, ticketInfo }
  const shown = { type: 'MEETING', id: '1', docNo: 'D1', name: '年会', price: 800, status: 1 }
  expect(meetOrder(reply as MeetOrderRecord)).toEqual({
    ...shown,
    company: '市一',
    ...invoice,
    ticketInfo,
  })
})

test('an order of another kind has its own fields for name and date', async () => {
  // `meetName` is empty rather than absent, so the name falls back to "年卡" only because the
  // mapping uses `||`. The date comes from `fillDate` in the same way.
  const reply = { docNo: 'D1', meetName: '', orderName: '年卡', fillDate: '2024-05-01', amount: 99 }
  const shown = { docNo: 'D1', name: '年卡', orderDate: '2024-05-01', price: 99 }
  expect(await carryOut(getOrderNewDetail('activeOrder', 'D1'), { reply })).toMatchObject({
    result: { ...shown, ticketInfo: reply },
  })
})

test('the order of a meeting sends only the fields that it needs', async () => {
  const picked = {
    costDetail: [{ goodsName: '会务费', price: 800 }],
    meetId: 'm1',
    payWay: 'tenPay' as const,
  }
  // The extra `meetName` stands for a caller that passes a whole meeting; it must not reach the
  // server.
  const meeting = { ...picked, meetName: '年会' }
  const { sent } = await carryOut(confirmOrder(meeting), {})
  expect(sent).toEqual([['POST', '/addOrder', { data: picked }]])
})

test('an invoice is sent with its order number in both records', async () => {
  const { sent } = await carryOut(
    addOrder({
      docNo: 'D1',
      meetId: 'm1',
      invoice: { invoiceType: '1', invoiceTitle: '市一医院', taxNo: '123456789012345' },
      receiver: { joinName: '林晓雯', cellPhone: '13800000001', email: 'a@b.cn' },
    }),
    {},
  )
  const [[, , { data }]] = sent as [[string, string, { data: object }]]
  // The type of the invoice stays the string "1" in the first record but becomes the number 1 in
  // the second. The tax number belongs to the first only, the receiver to the second only.
  expect(data).toEqual({
    invoiceOrderModel: {
      invoiceType: '1',
      invoiceTitle: '市一医院',
      taxNo: '123456789012345',
      docNo: 'D1',
      invoiceDocNo: 'D1',
    },
    meetOrderModel: {
      joinName: '林晓雯',
      cellPhone: '13800000001',
      email: 'a@b.cn',
      invoiceTitle: '市一医院',
      invoiceType: 1,
      environment: 'APP_PAY',
      remarks: '',
      sysId: 'nurse',
      meetId: 'm1',
      docNo: 'D1',
    },
  })
})
