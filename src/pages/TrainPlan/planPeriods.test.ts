import { followYear, toStoredPeriod } from './planPeriods'

test.each([
  ['季度护理培训/第二季度', '{"type":"季度护理培训","stage":"第二季度"}', '2025年4月~6月'],
  ['月度护理培训/十一月', '{"type":"月度护理培训","stage":"十一月"}', '2025年十一月'],
  ['年度护理培训/2024', '{"type":"年度护理培训"}', '2025年'],
])('a plan for %s is stored as %s', (path, planType, planTime) => {
  expect(toStoredPeriod(path, '2025')).toEqual({ planType, planTime })
})

test('the type changes with the year only for an annual plan', () => {
  expect(followYear('年度护理培训/2024', '2025')).toBe('年度护理培训/2025')
  expect(followYear('月度护理培训/一月', '2025')).toBe('月度护理培训/一月')
})
