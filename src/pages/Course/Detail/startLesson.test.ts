import { submitStudy } from '@/hooks/studyRecords'
import { updateToken } from '@/services/auth'
import type { Lesson, LessonRecord } from '@/services/course/types'
import { store } from '@/store'
import { startLesson } from './startLesson'

jest.mock('@/hooks/studyRecords', () => ({
  submitStudy: jest.fn(),
  unsentProgress: async () => ({ position: 0, isLearned: false }),
  VIDEO: 2,
}))

const lesson = { id: '1-1', title: '绪论', courseName: '绪论', num: 1, isVideo: true, percent: 0 }
const submitted = () =>
  jest.mocked(submitStudy).mock.calls.map(([{ record }]) => record?.playbackProgress)

/** Sets the server's response about the lesson and the user's progress. */
const respondWith = (info: Partial<LessonRecord>) => {
  globalThis.fetch = jest.fn(async () =>
    Response.json({ code: 0, data: { videoUrl: 'https://v/1.mp4', ...info } }),
  )
}
const begin = () => store.dispatch(startLesson(lesson as Lesson, { id: '1' }))

beforeEach(() => {
  jest.clearAllMocks()
  store.dispatch(updateToken('token'))
})

test.each([
  ['a new lesson', {}, 0, [60, 60.2, 100, 121], [61, 121]],
  ['a lesson begun earlier', { learnedDuration: 300 }, 300, [301, 360, 360.5], [361]],
  ['a finished lesson', { hasStudyStatus: 1, learnedDuration: 600 }, 0, [61, 200], []],
])('only new minutes of %s are reported', async (_, info, startAt, seconds, reported) => {
  respondWith(info)
  const start = await begin()
  expect(start.startAt).toBe(startAt)
  for (const currentTime of seconds) start.onProgress({ currentTime, duration: 600 })
  expect(submitted()).toEqual(reported)
  start.onEnd(599.4)
  expect(submitted()).toEqual([...reported, 600])
})

test('a user who signs in during a lesson keeps her earlier progress', async () => {
  store.dispatch(updateToken(''))
  respondWith({})
  const start = await begin()
  const watch = async (currentTime: number) => {
    start.onProgress({ currentTime, duration: 1800 })
    await new Promise(setImmediate)
  }
  await watch(61)
  store.dispatch(updateToken('token'))
  respondWith({ learnedDuration: 1200 })
  await watch(62)
  await watch(130)
  expect(submitted()).toEqual([])
  await watch(1261)
  expect(submitted()).toEqual([1261])
})

test('a visitor who has finished a lesson gets credit for it when she signs in', async () => {
  store.dispatch(updateToken(''))
  respondWith({})
  const start = await begin()
  start.onEnd(180)
  expect(submitted()).toEqual([])
  store.dispatch(updateToken('token'))
  start.onSignIn()
  start.onSignIn()
  expect(submitted()).toEqual([180])
})
