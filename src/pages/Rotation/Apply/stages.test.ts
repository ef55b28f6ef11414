import { readStages } from './stages'

const stage = { rotationalId: '9', departmentIds: '3,4,5' }
const rotation = {
  stageData: [
    { ...stage, id: 1, startDate: '2025-03-01', endDate: '2025-08-31' },
    { ...stage, id: 2, startDate: '2025-12-31', endDate: '2026-01-30' },
  ],
  departmentData: '[{"id":"3","count":5},{"id":"4","count":1}]',
}
const taken = [
  { stageId: '1', departmentId: 3, count: 2 },
  { stageId: '2', departmentId: '3', count: 3 },
  { stageId: '1', departmentId: '4', count: 2 },
]

test('places that are taken in one stage of a rotation are still free in the others', () => {
  const [first, second] = readStages(rotation, taken, [{ value: '3', label: '内科' }])
  expect(first?.departments).toEqual([
    { id: '3', label: '内科', left: 3 },
    { id: '4', label: '', left: -1 },
    { id: '5', label: '', left: 0 },
  ])
  expect(second?.departments.map(({ left }) => left)).toEqual([2, 1, 0])
  expect(first?.title).toBe('2025年3月1日-8月31日')
  expect(second?.title).toBe('2025年12月31日-2026年1月30日')
})
