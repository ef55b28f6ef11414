/*
 * Holds the field lists and rules of the meeting invoice form, shared by its validation and its
 * submission.
 */
import { findTitleMistakes } from '@/components/Invoice/findTitleMistakes'
import type { InvoiceTitleRecord } from '@/services/user'

export const ORGANISATION = 1

const DETAILS = ['address', 'cell', 'bank', 'cardNo'] as const
export const TITLE_FIELDS = ['invoiceTitle', 'taxNo', ...DETAILS] as const

/**
 * `taxNo` is absent because it is required for organisations alone.
 */
const REQUIRED = ['invoiceTitle', 'joinName', 'cellPhone', 'email'] as const

export type InvoiceValues = Partial<Pick<InvoiceTitleRecord, (typeof TITLE_FIELDS)[number]>> & {
  invoiceType?: number
  joinName?: string
  cellPhone?: string
  email?: string
}

export const isForOrganisation = ({ invoiceType }: InvoiceValues) => invoiceType === ORGANISATION

export function findMistakes(values: InvoiceValues) {
  const missing = REQUIRED.filter((field) => !values[field])
  const mistakes = Object.fromEntries(missing.map((field) => [field, '*必填信息不能为空']))
  if (!isForOrganisation(values)) return mistakes

  const [gap, ...gaps] = DETAILS.filter((field) => !values[field])
  // The four details must be given together or not at all. If `cell` and `cardNo` are empty, `gap`
  // is `cell` and one gap remains; 1 < 3, so `cell` gets the message. With all four empty, three
  // remain and none is reported.
  const isHalf = gap && gaps.length < DETAILS.length - 1
  return {
    ...mistakes,
    ...findTitleMistakes(values),
    ...(!values.taxNo && { taxNo: '*请输入税号' }),
    ...(isHalf && {
      [gap]: '*单位地址、单位电话、开户银行、银行账户为非必填，如填写需四项全部填写',
    }),
  }
}
