import { session, storeToken } from '@/api/session'
import { toast } from '@/components/Toast/toasts'
import { onNetworkBack } from '@/platform/network'
import { Storage } from '@/platform/storage'
import { logout, updateToken } from '@/services/auth'
import { store } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { type Study, submitStudy, unsentProgress } from './studyRecords'

jest.mock('@/platform/network', () => ({ onNetworkBack: jest.fn() }))
const returnOfNetwork = jest.mocked(onNetworkBack).mock.lastCall?.[0] ?? (() => {})

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})

/** What the platform is told, and how it answers: with data, a refusal, or not at all. */
const told: string[] = []
let answers: { [path: string]: object | Promise<object> | undefined } = {}
globalThis.fetch = jest.fn(async (address, request) => {
  const path = String(address).split('/').pop() ?? ''
  const { playbackProgress, courseId, id } = JSON.parse(String(request?.body))
  told.push(`${path} ${playbackProgress ?? courseId ?? id}`)
  if (path in answers && !answers[path]) throw new TypeError()
  return Response.json((await answers[path]) ?? { code: 0 })
})

const LAPSED = { code: 99 }
const RECORD = 'addStudyRecord'
const INFO = 'getCourseInfo'

const signIn = async (token: string) => {
  await storeToken(token)
  store.dispatch(updateToken(token))
}
const settle = () => new Promise((resolve) => setTimeout(resolve, 50))

const study = (playbackProgress: number, more?: Partial<Study>): Study => {
  const lesson = { courseFid: '1', courseId: '1-1' }
  const video = { courseName: '绪论', courseContentType: 2, videoDuration: 180 }
  return { record: { ...lesson, ...video, playbackProgress }, ...more }
}

beforeEach(async () => {
  answers = {}
  await signIn('token')
  await settle()
  told.length = 0
  toasts.mockClear()
})
afterEach(() => {
  jest.useRealTimers()
  return store.dispatch(logout())
})

test('the end of a lesson waits for a record under way', async () => {
  const view = { courseFid: '1', courseId: '1-1', courseTaskId: '5' }
  submitStudy(study(122, { isUnderWay: true }))
  await submitStudy(study(180, { view }))
  expect(told).toEqual([
    ...['addStudyRecord 122', 'insert 1-1'],
    ...['addStudyRecord 180', 'insert 1-1', 'createViewRecord 1-1'],
  ])
})

test('what meets a lapse goes out in order after her sign-in', async () => {
  const asked = jest.fn()
  const stop = eventBus.on('@app-login-overdue', () => {
    asked()
    // She closes the prompt.
    session.isOverdue = false
  })
  answers[RECORD] = LAPSED
  await submitStudy(study(61, { isUnderWay: true }))
  await submitStudy(study(122, { isUnderWay: true }))
  expect(asked).toHaveBeenCalledTimes(1)
  await submitStudy(study(180))
  expect(asked).toHaveBeenCalledTimes(2)
  stop()
  answers = {}
  told.length = 0
  await signIn('renewed')
  await settle()
  expect(told.filter((one) => one.startsWith(RECORD))).toEqual([
    `${RECORD} 61`,
    `${RECORD} 122`,
    `${RECORD} 180`,
  ])
})

test.each([
  ['goes out again when the network is back', { learnedDuration: 61 }, [`${RECORD} 180`]],
  ['is not doubled where the platform has it', { hasStudyStatus: 1 }, []],
  ['takes no later position back', { learnedDuration: 1200 }, []],
])('what got no answer %s', async (_, data, again) => {
  jest.spyOn(Math, 'random').mockReturnValue(0)
  answers[RECORD] = undefined
  await submitStudy(study(180))
  told.length = 0
  answers = { [INFO]: { code: 0, data } }
  returnOfNetwork()
  await settle()
  expect(told).toEqual([`${INFO} 1-1`, ...again, 'insert 1-1'])
})

test('what is refused is told at the end of a lesson, and never sent again', async () => {
  answers[RECORD] = { code: 1, msg: '课程已下架' }
  await submitStudy(study(122, { isUnderWay: true }))
  expect(toasts).not.toHaveBeenCalled()
  await submitStudy(study(180))
  expect(toasts).toHaveBeenCalledWith('课程已下架')
  await signIn('renewed')
  await settle()
  expect(told).toEqual([`${RECORD} 122`, `${RECORD} 180`])
})

test('on a device that is full, she hears of an end that got no answer', async () => {
  const recorded = jest.fn()
  const stop = eventBus.on('@study-recorded', recorded)
  const full = new Error()
  jest.spyOn(Storage, 'save').mockRejectedValueOnce(full).mockRejectedValueOnce(full)
  await submitStudy(study(180))
  expect(recorded).toHaveBeenCalledTimes(1)
  expect(toasts).not.toHaveBeenCalled()
  answers[RECORD] = undefined
  await submitStudy(study(180))
  expect(toasts).toHaveBeenCalledTimes(1)
  stop()
})

test('the end of a lesson over which the platform stumbles is kept, and sent ever more seldom', async () => {
  jest.useFakeTimers()
  jest.spyOn(Math, 'random').mockReturnValue(1)
  answers[RECORD] = undefined
  submitStudy(study(180))
  const moments: number[] = []
  for (let second = 0; second < 300; second += 1) {
    told.length = 0
    await jest.advanceTimersByTimeAsync(1000)
    if (told.length) moments.push(second)
  }
  expect(moments).toEqual([0, 29, 89, 209])
  expect(toasts.mock.calls).toEqual([['学习记录已保存，稍后自动提交']])
})

test('what waits says how far she is with each lesson', async () => {
  answers[RECORD] = undefined
  await submitStudy(study(61, { isUnderWay: true }))
  await submitStudy(study(122, { isUnderWay: true }))
  expect(await unsentProgress('1-1')).toEqual({ position: 122, isLearned: false })
  await submitStudy(study(180))
  expect(await unsentProgress('1-1')).toEqual({ position: 180, isLearned: true })
  expect(await unsentProgress('1-2')).toEqual({ position: 0, isLearned: false })
})

test('a record that can no longer be read holds up no other one', async () => {
  answers[RECORD] = LAPSED
  await submitStudy(study(61, { isUnderWay: true }))
  await submitStudy(study(122, { isUnderWay: true }))
  answers = {}
  told.length = 0
  const get = jest.spyOn(Storage, 'get').mockRejectedValueOnce(new Error())
  await signIn('renewed')
  await settle()
  expect(told).toEqual([`${INFO} 1-1`, `${RECORD} 122`, 'insert 1-1'])
  get.mockClear()
  await signIn('renewed again')
  await settle()
  expect(get).not.toHaveBeenCalled()
})

test('signing out drops what waits', async () => {
  answers[RECORD] = LAPSED
  await submitStudy(study(180))
  await store.dispatch(logout())
  told.length = 0
  answers = {}
  await signIn('of a colleague')
  await settle()
  expect(told).toEqual([])
})

test('who signs in while the platform is asked about a record gets no credit for it', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0)
  answers[RECORD] = undefined
  await submitStudy(study(180))
  told.length = 0
  let release = (_: object) => {}
  answers = { [INFO]: new Promise((resolve) => (release = resolve)) }
  returnOfNetwork()
  await settle()
  await store.dispatch(logout())
  await signIn('of a colleague')
  release({ code: 0 })
  await settle()
  expect(told).toEqual([`${INFO} 1-1`])
})
