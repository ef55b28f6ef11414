/*
 * Guards the bank list, in which a stored account is looked up by code or name, and its search.
 */
import { bankList, findBanks } from './bankList'

test('every bank has a name and a code of its own', () => {
  expect(new Set(bankList.map(({ label }) => label)).size).toBe(545)
  expect(new Set(bankList.map(({ value }) => value)).size).toBe(545)
  // The clearing centres have short codes.
  expect(bankList.filter(({ value }) => !/^(\d{12}|\d{4})$/.test(value))).toEqual([])
})

// Spaces around the text are ignored, and part of a name is enough.
test.each([
  [' 3085 ', ['招商银行']],
  ['工商', ['中国工商银行']],
  ['没有', []],
])('a search for "%s" finds %j', (text, names) => {
  expect(findBanks(text).map(({ label }) => label)).toEqual(names)
})
