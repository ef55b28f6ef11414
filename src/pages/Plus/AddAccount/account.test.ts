/*
 * Checks both directions between a stored bank card and the form, and the messages for incomplete
 * values.
 */
import { accountOf, cardOf, findMistakes } from './account'

// Either half of a bank is enough to find the other. A name that isn't in the list keeps its label
// but gets an empty code.
test.each([
  [{ bankCode: '104100000004' }, { label: '中国银行', value: '104100000004' }],
  [{ bankName: '招商银行' }, { label: '招商银行', value: '308584000013' }],
  [{ bankName: '村里的银行' }, { label: '村里的银行', value: '' }],
  [{}, undefined],
])('the stored account %j has the bank %j', (stored, bank) => {
  expect(accountOf(stored).bank).toEqual(bank)
})

// A bank without a code counts as not chosen, so its message differs from the one for no bank.
test.each([
  [{}, ['请输入银行卡号', '请输入银行名称', '请输入手机号']],
  [
    { bankCard: '6222', bank: { label: '?', value: '' }, phone: '123' },
    ['请选择银行', '请输入有效的手机号'],
  ],
])('the account %j has the mistakes %j', (account, mistakes) => {
  expect(Object.values(findMistakes(account)).filter(Boolean)).toEqual(mistakes)
})

test('an account is saved under the name of the certified nurse', () => {
  const nurse = { userName: '王芳', idCardNum: '330' }
  const account = { bankCard: '6222', phone: '13800000001' }
  expect(cardOf(account, nurse)).toMatchObject({ name: '王芳', idCard: '330', bankCard: '6222' })
})
