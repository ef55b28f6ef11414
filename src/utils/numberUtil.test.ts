import {
  cleanNumericInput,
  formatMoney,
  inputNumberProcessor,
  magnitude,
  safeAdd,
  toTwoDecimals,
} from './numberUtil'

test('reads the numbers that users type', () => {
  const typed = ['a-1-2.3.4', '--5', '5-', '¥1,234.5', '.', '３６。５', '－1．5']
  expect(typed.map(cleanNumericInput)).toEqual(['-12.34', '-5', '5', '1234.5', '.', '36.5', '-1.5'])

  const numerals = ['12.50', '007', '100', '3.00', ' -3 ', '12.', '.5', '-', '1x', 5]
  const read = [12.5, 7, 100, 3, -3, '12.', '.5', '-', '', '']
  expect(numerals.map(inputNumberProcessor)).toEqual(read)

  const tooLong = ['330106199305120021', '0.1234567890123456789', '0.0000001']
  expect(tooLong.map(inputNumberProcessor)).toEqual(tooLong)
})

test('formats amounts and large counts', () => {
  const amounts = [3, '2.50', 1.999, '12.3abc', 'abc', '']
  expect(amounts.map(formatMoney)).toEqual(['3', '2.5', '2', '12.3', '0', '0'])

  const twoDecimals = [12.5, '1.005', 0.004, '0.005', 'abc', undefined]
  expect(twoDecimals.map(toTwoDecimals)).toEqual(['12.50', '1.01', '0.00', '0.01', '0.00', '0.00'])

  const counts = [10000, 10001, 15678, 19999, 123456, 9999, '250']
  const written = ['1万', '1.0万', '1.5万', '1.9万', '12.3万', 9999, 250]
  expect(counts.map(magnitude)).toEqual(written)
})

test('adds amounts without rounding errors', () => {
  const sums = [safeAdd(0.1, 0.2), safeAdd('1.25', 2), safeAdd('x', 5), safeAdd('abc', '')]
  expect(sums).toEqual([0.3, 3.25, 5, 0])
})
