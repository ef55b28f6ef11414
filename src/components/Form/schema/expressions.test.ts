/*
 * Checks how expressions are parsed and computed against one shared set of answers. The first
 * table pins values; the next two separate a failure, which gives undefined, from a lookup that
 * finds nothing, which gives an empty text. The last test depends on the clock, so it checks only
 * the shape of the result.
 */
import { compute, holds } from './expressions'

const answers = {
  a: 2,
  b: 5,
  t: '3',
  x: 1,
  empty: '',
  name: '林晓雯',
  tags: ['a', 'b'],
  patient: { age: 62, 'blood type': 'O' },
  files: [{ url: 'a.png' }, { url: 'b.png' }],
  born: '1993/05/12',
}

// In `a + 1 > 3` the comparison runs first and gives false, which `+` adds as 0, so the result is
// 2. Without parentheses, `x == 1 || tags contains 'a'` groups from the left and ends as `true
// contains 'a'`, which is false.
test.each([
  // Precedence: comparisons bind tighter than "+". "||" and "contains" have the same precedence.
  ['a + b * 2', 12],
  ['a + 1 > 3', 2],
  ['10 - 4 - 3', 3],
  ['7 // 2 + 2 ^ 3 % 5', 6],
  ["x == 1 || tags contains 'a'", false],
  ["x == 1 || (tags contains 'a')", true],
  // Sums and joined texts.
  ["'2' + '3'", 5],
  ["'2' + 'x'", '2x'],
  ['empty + 4', 4],
  ['missing + 4', 4],
  ['0.1 + 0.2', 0.3],
  ['a / empty', ''],
  // Equality.
  ['t == 3', true],
  ['[1, 2, 3] =~ [3, 1, 2]', true],
  ["[1] =~ ['1']", false],
  ['{ a: 1, b: [1, 2] } =~ { b: [2, 1], a: 1 }', true],
  ["tags contains ['a']", true],
  ['tags contains []', true],
  ["'abc' contains 'b'", true],
  ['12 contains 1', false],
  ["'a' in tags", true],
  ["born < '1994/01/01'", true],
  // Properties and elements.
  ['patient.age', 62],
  ["patient['blood type']", 'O'],
  ['files.url', 'a.png'],
  ['files[1].url', 'b.png'],
  ["!empty ? name : '无'", '林晓雯'],
  ["missing || '无'", '无'],
  // Time.
  ["now('yyyy-MM-DD', '2026/03/01', '-1 day')", '2026-02-28'],
  ["now('YYYY/MM/DD', born, '1 quarter')", '1993/08/12'],
  ["now('MM/DD HH:mm', '2026/03/01 08:30', '90 minutes')", '03/01 10:00'],
  ["now('YYYY', '2026/03/01', '1 age')", '2026'],
])('%s is %j', (expression, value) => {
  expect(compute(expression, answers)).toEqual(value)
})

test.each(['a +', '   ', "now('YYYY', 'soon')", 'alert(1)', 'name|upper', 'files[.url == 1]'])(
  '%s fails: it has no value, and counts as false',
  (expression) => {
    expect(compute(expression, answers)).toBeUndefined()
    expect(holds(expression, answers)).toBe(false)
  },
)

test.each([
  "name['constructor']",
  "tags['map']",
  "name['cons' + 'tructor']['constructor']",
  'patient.hasOwn',
])('%s reads no inherited property', (expression) => {
  // A name that is no own property gives undefined without an error, and `compute` turns that into
  // an empty text.
  expect(compute(expression, answers)).toBe('')
})

test('`now` returns the current time', () => {
  expect(compute('now()', {})).toMatch(/^20\d\d\/\d\d\/\d\d \d\d:\d\d:\d\d$/)
})
