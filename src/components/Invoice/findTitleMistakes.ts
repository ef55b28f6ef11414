import type { InvoiceTitleRecord } from '@/services/user'

const TAX_NO = /^([\da-z]{15}|[\da-z]{18}|[\da-z]{20})$/i
const LANDLINE = /^((\d{3}-)?\d{8}|(\d{4}-)?\d{7,8})(-\d+)?$/
const MOBILE = /^1[3-9]\d{9}$/

/**
 * Error messages for the data of an organisation, by field. The checks differ from those of `validators`: for
 * example, a landline number needs no area code.
 */
export const findTitleMistakes = ({ taxNo, cell, cardNo }: Partial<InvoiceTitleRecord>) => ({
  taxNo: taxNo && !TAX_NO.test(taxNo) ? '*税号格式错误' : undefined,
  cell: cell && !LANDLINE.test(cell) && !MOBILE.test(cell) ? '*单位电话格式错误' : undefined,
  cardNo: cardNo && !/^\d+$/.test(cardNo) ? '*银行账户格式错误，只能输入数字' : undefined,
})
