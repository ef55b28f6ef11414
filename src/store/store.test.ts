/*
 * Follows requests from `dispatch` through the middlewares to the slices and back to the caller,
 * with `fetch` replaced by a mock. Replies come at once through `answer`, or when the test sends
 * them through `answerByHand`, which makes late and swapped responses possible. Stores are created
 * per test, but `session` and `eventBus` are shared by the module, so a token is stored before
 * each test, and a test that listens for an event stops listening itself.
 */
import { ownStorage } from '@/api/ownStorage'
import { readToken, resumeLogin, session, storeToken } from '@/api/session'
import { Storage } from '@/platform/storage'
import { logout, updateToken } from '@/services/auth'
import { changePhone, findUser, getUserInfo } from '@/services/auth/account'
import { giveUpSignIn, loginByPassword } from '@/services/auth/signIn'
import { getMeetInfo } from '@/services/meet/meeting'
import { request } from '@/services/request'
import { getVipInfo } from '@/services/vip'
import { eventBus } from '@/utils/eventBus'
import { createStore } from '.'

const fetchMock = jest.fn()
globalThis.fetch = fetchMock
/**
 * Stays in force until the mock is given another implementation. Each call builds a new Response,
 * because a body can be read only once. If `data` is undefined, JSON.stringify leaves it out:
 * `answer(undefined, 1)` replies {"code":1}.
 */
const answer = (data: unknown, code = 0) =>
  fetchMock.mockImplementation(async () => new Response(JSON.stringify({ code, data })))

beforeEach(() => storeToken('token'))

test('the slice has the result when the request resolves', async () => {
  answer({ vipInfo: { vipStatus: 'Y' } })
  const store = createStore()
  const reply = await store.dispatch(getVipInfo())
  expect(reply.vipInfo?.vipStatus).toBe('Y')
  expect(store.getState().vip.vipInfo).toEqual({ vipStatus: 'Y' })
})

test('the slice has handled the failure when the request rejects', async () => {
  answer({ userId: '7' }, 1)
  const store = createStore()
  // The state is read inside `catch`, so this fails if the caller hears of the failure before the
  // slice does. Code 1 rejects the request, yet its data still reaches `userInfo`.
  const found = await store.dispatch(getUserInfo()).catch(() => store.getState().auth.userInfo)
  expect(found).toEqual({ userId: '7' })
})

/** Holds back all responses. The test sends each one by calling the function at its index. */
function answerByHand() {
  // Filled in the order in which `fetch` is called. A request that hasn't reached `fetch` yet has
  // no entry here.
  const waiting: ((data: object) => void)[] = []
  fetchMock.mockImplementation(
    () =>
      new Promise((resolve) =>
        waiting.push((data) => resolve(new Response(JSON.stringify({ code: 0, data })))),
      ),
  )
  return waiting
}

test('a slice holds the record that was requested last, from its newest response', async () => {
  const store = createStore()
  const waiting = answerByHand()
  const [first, second, third] = ['A', 'B', 'B'].map((id) => store.dispatch(getMeetInfo(id)))
  const name = () => store.getState().meet.detail.meetName
  const reply = async (index: number, meetName: string) => {
    // Lets the requests reach `fetch` first. Otherwise `waiting[index]` could be undefined, `?.`
    // would send nothing, and the await below would never end.
    await new Promise(setImmediate)
    waiting[index]?.({ meetName })
    await [first, second, third][index]
    return name()
  }
  // Count the requests as 1, 2 and 3. Response 1 is refused because B has replaced A as the
  // current record. Response 3 is taken and sets `answered` to 3, so response 2 is refused as
  // older.
  expect(await reply(0, 'A')).toBeUndefined()
  expect(await reply(2, 'B as it is now')).toBe('B as it is now')
  expect(await reply(1, 'B as it was')).toBe('B as it is now')

  // Requesting the same record again keeps what the slice holds. Requesting another one empties it
  // as soon as the request begins, before any response.
  const again = store.dispatch(getMeetInfo('B'))
  expect(name()).toBe('B as it is now')
  const another = store.dispatch(getMeetInfo('C'))
  expect(name()).toBeUndefined()
  await new Promise(setImmediate)
  // Only releases the last two requests: the earlier promises are already resolved, and resolving
  // them again has no effect.
  for (const answer of waiting) answer({})
  await Promise.all([again, another])
})

test('two callers of findUser share one request, but the second one does not wait long for it', async () => {
  jest.useFakeTimers()
  const store = createStore()
  store.dispatch(updateToken('token'))
  const waiting = answerByHand()
  const stuck = store.dispatch(findUser())
  const another = store.dispatch(findUser())
  await jest.advanceTimersByTimeAsync(1000)
  expect(waiting).toHaveLength(1)
  await jest.advanceTimersByTimeAsync(3000)
  // After 1 second there was still a single fetch. By 4 seconds the second caller has sent its
  // own, at index 1, and gets its result while the first request is still open.
  waiting[1]?.({ userId: '7' })
  expect(await another).toEqual({ userId: '7' })
  waiting[0]?.({ userId: '7' })
  await stuck
  jest.useRealTimers()
})

test('a late response does not replace a newer user record', async () => {
  const store = createStore()
  const waiting = answerByHand()
  const responses = [store.dispatch(getUserInfo()), store.dispatch(getUserInfo())]
  await new Promise(setImmediate)
  waiting[1]?.({ userName: 'new' })
  await responses[1]
  waiting[0]?.({ userName: 'old' })
  await responses[0]
  expect(store.getState().auth.userInfo.userName).toBe('new')
})

test('findUser rejects if another user signs in while it waits', async () => {
  const store = createStore()
  await signIn(store, '1')
  // The server has no profile of this user yet.
  answer(undefined, 90)
  await store.dispatch(getUserInfo()).catch(() => {})
  const waiting = answerByHand()
  // This call may reject as well, and without `catch` that would be an unhandled rejection. The
  // test checks `late`, which asks while the first call is still waiting.
  store.dispatch(findUser()).catch(() => {})
  const late = store.dispatch(findUser())
  await new Promise(setImmediate)
  await signIn(store, '2')
  // `signIn` has replaced the mock's implementation, but the request held in `waiting` can still
  // be answered.
  waiting[0]?.({ userId: '1' })
  await expect(late).rejects.toMatchObject({ errCode: 99 })
})

test('a request rejects if its address cannot be built', async () => {
  const broken = request(() => {
    throw { msg: '请求地址出错' }
  })
  // The middleware calls the task inside an async function, so even a synchronous throw reaches
  // the caller as a rejection.
  await expect(createStore().dispatch(broken)).rejects.toEqual({ msg: '请求地址出错' })
})

test('signing out empties the store, and a late response does not fill it again', async () => {
  const store = createStore()
  const initial = store.getState()
  store.dispatch(updateToken('token'))
  answer({ vipInfo: { vipStatus: 'Y' } })
  const late = store.dispatch(getVipInfo())
  await store.dispatch(logout())
  // Otherwise the caller would go on without a login, or with somebody else's.
  await expect(late).rejects.toMatchObject({ errCode: 99 })
  // Compares the whole state, so data left behind in any slice fails the test.
  expect(store.getState()).toEqual(initial)
})

test('a stored login without a user is deleted', async () => {
  // Cleared before the token is stored, so that the token belongs to no user.
  session.person = { userId: '' }
  await storeToken('token')
  expect(await resumeLogin()).toBe('')
  expect(await readToken()).toBe('')
})

/**
 * Leaves `fetchMock` answering with this login: a test that needs another reply has to set it
 * afterwards.
 */
const signIn = (store: ReturnType<typeof createStore>, userId: string) => {
  answer({ token: `token of ${userId}`, userInfo: { userId } })
  return store.dispatch(loginByPassword('138', {}))
}

test('a failed sign-in keeps the previous login, and a new phone number may bring a new token', async () => {
  const store = createStore()
  await signIn(store, '1')
  expect(await readToken()).toBe('token of 1')
  expect(await Storage.get('LAST_LOGIN_DATE')).toMatch(/^\d{4}\/\d\d\/\d\d \d\d:\d\d$/)

  // One action is dispatched twice. The first reply has no token, so the stored one stays; the
  // second reply replaces it.
  const change = changePhone({ tel: '139', smscode: '1234' })
  answer({})
  await store.dispatch(change)
  expect(await readToken()).toBe('token of 1')
  answer({ token: 'new' })
  await store.dispatch(change)
  expect(await readToken()).toBe('new')
  const signedIn = { token: 'new', userInfo: { userId: '1' } }
  expect(store.getState().auth).toMatchObject(signedIn)

  answer(undefined, 1)
  await expect(store.dispatch(loginByPassword('138', {}))).rejects.toMatchObject({ code: 1 })
  expect(store.getState().auth).toMatchObject(signedIn)
})

test('nobody is signed in if the user leaves the form while her record is loading', async () => {
  const store = createStore()
  const waiting = answerByHand()
  const late = store.dispatch(loginByPassword('138', {}))
  await new Promise(setImmediate)
  // This reply has a token but no user, so the sign-in goes on to request the record, at index 1.
  // The user gives up between the two, when the token is known but must not be stored yet.
  waiting[0]?.({ token: 'late' })
  await new Promise(setImmediate)
  giveUpSignIn()
  waiting[1]?.({ userId: '3' })
  await expect(late).rejects.toMatchObject({ errCode: 99 })
  expect(await readToken()).not.toBe('late')
})

test.each([
  ['sends the user', { userInfo: { userId: '2' } }],
  ['sends only a token', {}],
  ['sends a user without an id', { userInfo: { userName: '周敏' } }],
])('a user who signs in finds no data of the previous one if the server %s', async (_, reply) => {
  const store = createStore()
  await signIn(store, '1')
  answer({ vipInfo: { vipStatus: 'Y' } })
  await store.dispatch(getVipInfo())
  await ownStorage().save('EXAM', { 1: 'A' })
  // The page is reloaded, and the login has expired.
  session.person = { userId: '' }
  await resumeLogin()
  const onLogout = jest.fn()
  const stop = eventBus.on('@app-logout', onLogout)
  await signIn(store, '1')
  expect(store.getState().vip.vipInfo?.vipStatus).toBe('Y')
  expect(await ownStorage().get('EXAM')).toEqual({ 1: 'A' })
  expect(onLogout).not.toHaveBeenCalled()

  const late = store.dispatch(getVipInfo())
  // Where the login reply has no user id, the id 2 can come only from the separate request for the
  // user record.
  fetchMock.mockImplementation(async (address: string) => {
    const data = address.endsWith('/user/userInfo') ? { userId: '2' } : { token: 'new', ...reply }
    return new Response(JSON.stringify({ code: 0, data }))
  })
  await store.dispatch(loginByPassword('138', {}))
  // Whether this request resolves or rejects doesn't matter, but it must be over before the store
  // is checked.
  await late.catch(() => {})
  expect(store.getState().vip.vipInfo).toBeUndefined()
  expect(store.getState().auth).toMatchObject({ token: 'new', userInfo: { userId: '2' } })
  expect(await ownStorage().names()).toEqual([])
  expect(onLogout).toHaveBeenCalledTimes(1)
  stop()

  await store.dispatch(logout())
  await signIn(store, '1')
  // The exam of user 1 wasn't deleted: `names()` was empty above because it covers only the user
  // who is signed in.
  expect(await ownStorage().get('EXAM')).toEqual({ 1: 'A' })
})
