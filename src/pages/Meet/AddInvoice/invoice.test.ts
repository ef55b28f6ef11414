/*
 * Checks which fields `findMistakes` objects to, for complete, partial and missing answers of both
 * invoice types.
 */
import { findMistakes } from './invoice'

const receiver = { joinName: '林晓雯', cellPhone: '13800000001', email: 'a@b.cn' }
const organisation = { invoiceType: 1, invoiceTitle: '市一医院', taxNo: '123456789012345' }
const account = { address: '东湖路1号', cell: '0571-12345678', bank: '工行', cardNo: '6222' }

// The expected fields are compared in order, so they must follow the order in which `findMistakes`
// adds them.
test.each([
  [{ ...organisation, ...receiver }, []],
  [{ ...organisation, ...receiver, ...account }, []],
  [{ ...organisation, ...receiver, ...account, cell: '', cardNo: '' }, ['cell']],
  [{ ...organisation, ...receiver, taxNo: '' }, ['taxNo']],
  [{ ...organisation, joinName: '林晓雯' }, ['cellPhone', 'email']],
  [{ invoiceType: 2, invoiceTitle: '林晓雯', ...receiver, taxNo: '1' }, []],
])('an invoice with %j has mistakes in %j', (values, fields) => {
  // Drops entries without a text, since a key alone doesn't count as a mistake.
  const mistakes = Object.entries(findMistakes(values)).filter(([, text]) => text)
  expect(mistakes.map(([field]) => field)).toEqual(fields)
})
