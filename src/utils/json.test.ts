/*
 * Checks that broken JSON, or a list where a record is expected, gives the fallback instead of an
 * error, and that nulls disappear from nested records too.
 */
import { getJsonString, parseJson } from './json'

test.each([
  ['[{"label":"急诊"}]', [], [{ label: '急诊' }]],
  ['{"url":"/a.png"}', {}, { url: '/a.png' }],
  ['{"url":null,"rows":[{"id":null}]}', {}, { rows: [{}] }],
  ['{"url":', {}, {}],
  ['{"url":"/a.png"}', [], []],
  ['null', {}, {}],
  [undefined, [], []],
])('parses %s, with the fallback %j, as %j', (text, fallback, value) => {
  expect(parseJson(text, fallback)).toEqual(value)
})

test('writes only records and lists as JSON', () => {
  expect([{}, [1], '{}', 1, null, undefined].map(getJsonString)).toEqual([
    '{}',
    '[1]',
    '',
    '',
    '',
    '',
  ])
})
