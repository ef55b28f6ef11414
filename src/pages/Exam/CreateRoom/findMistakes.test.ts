import dayjs from 'dayjs'
import { findMistakes } from './findMistakes'

test.each([
  ['has not begun is accepted', 10, 40, []],
  ['has begun while the user filled in the form is accepted', -5, 25, []],
  ['has ended before the user came back needs new times', -40, -10, ['startTime', 'endTime']],
  ['begins later but has already ended needs a new end', 10, -10, ['endTime']],
])('a battle that %s', (_, start, end, wrong) => {
  const [startTime, endTime] = [start, end].map((minutes) =>
    dayjs().add(minutes, 'minute').format('YYYY-MM-DD HH:mm:ss'),
  )
  const mistakes = findMistakes({
    roomName: '心内科晨会',
    maxMembers: '2',
    questionTag: '基础护理题库',
    questionCount: '2',
    timeLimit: 30,
    startTime,
    endTime,
  })
  expect(Object.entries(mistakes).flatMap(([field, text]) => (text ? field : []))).toEqual(wrong)
})
