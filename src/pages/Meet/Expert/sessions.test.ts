import { daysOf, sessionsOf } from './sessions'

const row = (expert: string, session: string, start: string, day?: string) => ({
  id: expert,
  expertName: expert,
  scheduleId: session,
  scheduleStartTime: start,
  venueDate: day,
})

test('each session lists its experts in the order of their talks', () => {
  const sessions = sessionsOf([
    row('沈若兰', '9', '10:30', '2024-05-02 08:00'),
    row('顾明远', '2', '14:00', '2024-05-01'),
    row('顾明远', '9', '09:00', '2024-05-02 08:00'),
    row('陆清扬', 'late', '09:00'),
  ])
  expect(sessions.map(({ id, experts }) => [id, experts.map((one) => one.id)])).toEqual([
    ['2', ['顾明远']],
    ['9', ['顾明远', '沈若兰']],
    ['late', ['陆清扬']],
  ])
  expect(daysOf(sessions)).toEqual(['05月01日', '05月02日'])
})
