/*
 * Follows what a user has studied from `submitStudy` through the storage on the device to `fetch`,
 * which is replaced here. `sent` logs the requests in order, and `answers` decides how the server
 * responds to each path. The queue, the retry delay and the last expired token live in the tested
 * module and outlast a test, so each test begins with a sign-in whose sending has finished, and
 * ends with a sign-out.
 */
import { session, storeToken } from '@/api/session'
import { toast } from '@/components/Toast/toasts'
import { onNetworkBack } from '@/platform/network'
import { Storage } from '@/platform/storage'
import { logout, updateToken } from '@/services/auth'
import { store } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { type Study, submitStudy, unsentProgress } from './studyRecords'

jest.mock('@/platform/network', () => ({ onNetworkBack: jest.fn() }))
/**
 * The tested module registers its handler while it is imported, which has happened by now. Calling
 * it acts like the return of the network and plans a sending within three seconds.
 */
const returnOfNetwork = jest.mocked(onNetworkBack).mock.lastCall?.[0] ?? (() => {})

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})

/** The requests that were sent, and the server's responses. A path with an undefined response fails. */
const sent: string[] = []
let answers: { [path: string]: object | Promise<object> | undefined } = {}
// Logs the last part of the path with the progress, or else the id, for example `addStudyRecord
// 122`, before it answers, so failed requests are logged too. A path missing from `answers`
// succeeds with code 0. A path whose value is undefined throws a `TypeError`, as `fetch` does
// without a network, and a promise holds the response back until it resolves.
globalThis.fetch = jest.fn(async (address, request) => {
  const path = String(address).split('/').pop() ?? ''
  const { playbackProgress, courseId, id } = JSON.parse(String(request?.body))
  sent.push(`${path} ${playbackProgress ?? courseId ?? id}`)
  if (path in answers && !answers[path]) throw new TypeError()
  return Response.json((await answers[path]) ?? { code: 0 })
})

const EXPIRED = { code: 99 }
const RECORD = 'addStudyRecord'
const INFO = 'getCourseInfo'

/**
 * The dispatch starts a sending that nobody awaits, so tests call `settle` before they look at
 * `sent`.
 */
const signIn = async (token: string) => {
  await storeToken(token)
  store.dispatch(updateToken(token))
}
const settle = () => new Promise((resolve) => setTimeout(resolve, 50))

/**
 * Content type 2 is `VIDEO`, so each record that arrives is followed by an `insert` request.
 */
const study = (playbackProgress: number, more?: Partial<Study>): Study => {
  const lesson = { courseFid: '1', courseId: '1-1' }
  const video = { courseName: '绪论', courseContentType: 2, videoDuration: 180 }
  return { record: { ...lesson, ...video, playbackProgress }, ...more }
}

beforeEach(async () => {
  answers = {}
  await signIn('token')
  // Waits for the sending that the sign-in has started, so that its requests are gone before
  // `sent` is emptied.
  await settle()
  sent.length = 0
  toasts.mockClear()
})
afterEach(() => {
  jest.useRealTimers()
  return store.dispatch(logout())
})

// The first call isn't awaited; the queue keeps the order. No `getCourseInfo` appears, because
// both records are sent for the first time.
test('the end of a lesson is sent after its earlier records', async () => {
  const view = { courseFid: '1', courseId: '1-1', courseTaskId: '5' }
  submitStudy(study(122, { isUnderWay: true }))
  await submitStudy(study(180, { view }))
  expect(sent).toEqual([
    ...['addStudyRecord 122', 'insert 1-1'],
    ...['addStudyRecord 180', 'insert 1-1', 'createViewRecord 1-1'],
  ])
})

// The records of 61 and 122 s are under way, so the second one, with the same expired token, asks
// no more. The end of the lesson asks again.
test('records refused because of an expired login are sent in order after the sign-in', async () => {
  const asked = jest.fn()
  const stop = eventBus.on('@app-login-overdue', () => {
    asked()
    // The user closes the prompt.
    session.isOverdue = false
  })
  answers[RECORD] = EXPIRED
  await submitStudy(study(61, { isUnderWay: true }))
  await submitStudy(study(122, { isUnderWay: true }))
  expect(asked).toHaveBeenCalledTimes(1)
  await submitStudy(study(180))
  expect(asked).toHaveBeenCalledTimes(2)
  stop()
  answers = {}
  sent.length = 0
  await signIn('renewed')
  await settle()
  // After a sign-in the records may already be known to the server, so each is preceded by
  // `getCourseInfo`; the filter leaves those out.
  expect(sent.filter((one) => one.startsWith(RECORD))).toEqual([
    `${RECORD} 61`,
    `${RECORD} 122`,
    `${RECORD} 180`,
  ])
})

// The record stands at 180 s. The server's 61 is less, so it is sent again; status 1 or a position
// of 1200 makes that unnecessary. The `insert` follows in each case, as it doesn't depend on this
// check.
test.each([
  ['is sent again when the network is back', { learnedDuration: 61 }, [`${RECORD} 180`]],
  ['is not sent again if the server has it', { hasStudyStatus: 1 }, []],
  ['is not sent again if the server has a later position', { learnedDuration: 1200 }, []],
])('a record without a response %s', async (_, data, again) => {
  // Makes the random delay 0 ms, so `settle` is long enough for the repetition.
  jest.spyOn(Math, 'random').mockReturnValue(0)
  answers[RECORD] = undefined
  await submitStudy(study(180))
  sent.length = 0
  answers = { [INFO]: { code: 0, data } }
  returnOfNetwork()
  await settle()
  expect(sent).toEqual([`${INFO} 1-1`, ...again, 'insert 1-1'])
})

test('a refused record is never sent again, and the user is told at the end of a lesson', async () => {
  answers[RECORD] = { code: 1, msg: '课程已下架' }
  await submitStudy(study(122, { isUnderWay: true }))
  expect(toasts).not.toHaveBeenCalled()
  await submitStudy(study(180))
  expect(toasts).toHaveBeenCalledWith('课程已下架')
  await signIn('renewed')
  await settle()
  expect(sent).toEqual([`${RECORD} 122`, `${RECORD} 180`])
})

test('on a full device, the user is told if the end of a lesson got no response', async () => {
  const recorded = jest.fn()
  const stop = eventBus.on('@study-recorded', recorded)
  const full = new Error()
  // One rejection for each of the two lessons: neither can be stored, so each is sent a single
  // time.
  jest.spyOn(Storage, 'save').mockRejectedValueOnce(full).mockRejectedValueOnce(full)
  await submitStudy(study(180))
  expect(recorded).toHaveBeenCalledTimes(1)
  expect(toasts).not.toHaveBeenCalled()
  answers[RECORD] = undefined
  await submitStudy(study(180))
  expect(toasts).toHaveBeenCalledTimes(1)
  stop()
})

test('the end of a lesson is sent again, less and less often, while there is no response', async () => {
  jest.useFakeTimers()
  // Gives the full delay: 30, 60 and 120 s after each failure, so attempts at 0, 30, 90 and 210 s.
  // Each step covers one second, so an attempt at 30 s falls into step 29. The next delay of 240 s
  // leads beyond the 300 s.
  jest.spyOn(Math, 'random').mockReturnValue(1)
  answers[RECORD] = undefined
  submitStudy(study(180))
  const moments: number[] = []
  for (let second = 0; second < 300; second += 1) {
    sent.length = 0
    await jest.advanceTimersByTimeAsync(1000)
    if (sent.length) moments.push(second)
  }
  expect(moments).toEqual([0, 29, 89, 209])
  expect(toasts.mock.calls).toEqual([['学习记录已保存，稍后自动提交']])
})

test('the progress of a lesson includes the records that are not sent yet', async () => {
  answers[RECORD] = undefined
  await submitStudy(study(61, { isUnderWay: true }))
  await submitStudy(study(122, { isUnderWay: true }))
  expect(await unsentProgress('1-1')).toEqual({ position: 122, isLearned: false })
  await submitStudy(study(180))
  expect(await unsentProgress('1-1')).toEqual({ position: 180, isLearned: true })
  expect(await unsentProgress('1-2')).toEqual({ position: 0, isLearned: false })
})

test('a record that can no longer be read does not stop the others', async () => {
  answers[RECORD] = EXPIRED
  await submitStudy(study(61, { isUnderWay: true }))
  await submitStudy(study(122, { isUnderWay: true }))
  answers = {}
  sent.length = 0
  // Hits the oldest record, 61, which is read first. It is deleted, and 122 goes out; the later
  // sign-in reads nothing, so no entry was left behind.
  const get = jest.spyOn(Storage, 'get').mockRejectedValueOnce(new Error())
  await signIn('renewed')
  await settle()
  expect(sent).toEqual([`${INFO} 1-1`, `${RECORD} 122`, 'insert 1-1'])
  get.mockClear()
  await signIn('renewed again')
  await settle()
  expect(get).not.toHaveBeenCalled()
})

test('signing out deletes the records that are not sent yet', async () => {
  answers[RECORD] = EXPIRED
  await submitStudy(study(180))
  await store.dispatch(logout())
  sent.length = 0
  answers = {}
  await signIn('of a colleague')
  await settle()
  expect(sent).toEqual([])
})

// The sending stops at `getCourseInfo` while the user changes. `addStudyRecord` would succeed by
// then, so its absence from `sent` shows that the record was held back.
test('a colleague who signs in gets no credit for a record that was about to be sent', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0)
  answers[RECORD] = undefined
  await submitStudy(study(180))
  sent.length = 0
  let release = (_: object) => {}
  answers = { [INFO]: new Promise((resolve) => (release = resolve)) }
  returnOfNetwork()
  await settle()
  await store.dispatch(logout())
  await signIn('of a colleague')
  release({ code: 0 })
  await settle()
  expect(sent).toEqual([`${INFO} 1-1`])
})
