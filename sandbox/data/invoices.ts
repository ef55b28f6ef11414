import dayjs from 'dayjs'
import type { InvoiceRecord, InvoiceTitleRecord } from '@/services/user'

/** The invoice titles that every user has at the start. */
export const invoiceTitles: InvoiceTitleRecord[] = [
  {
    id: '1',
    invoiceTitle: '云州市第一人民医院',
    taxNo: '12330000000000001X',
    address: '云州市人民路 1 号',
    cell: '0570-12345678',
    bank: '工商银行云州支行',
    cardNo: '1202000000000000001',
  },
  { id: '2', invoiceTitle: '云州市护理学会', taxNo: '51330000000000002A' },
]

/** The organisations that the search for an invoice title can find. */
export const organisations: InvoiceTitleRecord[] = [
  ...invoiceTitles,
  { id: '3', invoiceTitle: '清河县中医医院', taxNo: '12330000000000003B' },
  { id: '4', invoiceTitle: '临江大学附属医院', taxNo: '12330000000000004C' },
]

/** Every user has these. The first one isn't issued yet, and the others fill more than one page. */
export const invoices: InvoiceRecord[] = Array.from({ length: 18 }, (_, i) => ({
  id: `${i + 1}`,
  invoiceDocNo: `FP${1000 + i}`,
  invoiceTitle: organisations[i % organisations.length]?.invoiceTitle ?? '',
  invoiceAmount: 260 + i * 20,
  invoiceDate: dayjs()
    .subtract(i * 20, 'day')
    .format('YYYY-MM-DD'),
  ...(i
    ? {
        invoiceStatus: 1,
        invoiceCode: '033001900111',
        invoiceNo: `${12345600 + i}`,
        invoicePdf: '{site}/documents/guide.pdf',
      }
    : { invoiceStatus: 2 }),
}))
