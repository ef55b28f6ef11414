/*
 * Drives `ApiClient` against a mocked `fetch` and checks three things: what was sent, what the
 * caller gets, and what happens to the device's login. A test sets the server's answer first, then
 * sends a request, then inspects the last call, the token or the events. The session module is the
 * real one and is shared by the tests, so `beforeEach` resets its flags and signs in with the
 * token "first". Event listeners stay subscribed once a test has added them.
 */
import { Platform } from 'react-native'
import { config } from '@/config'
import { Storage } from '@/platform/storage'
import { eventBus } from '@/utils/eventBus'
import { ApiClient } from './client'
import { forgetToken, readToken, session, storeToken } from './session'

const api = new ApiClient()
const fetchMock = jest.fn<Promise<Response>, [string, RequestInit]>()
globalThis.fetch = fetchMock as typeof fetch

/**
 * A string is sent unchanged, which lets a test answer with broken JSON, HTML or nothing at all.
 */
const reply = (body: unknown, init?: ResponseInit) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), init)
/**
 * Builds a new `Response` for each call, because the body of a response can be read only once.
 */
const answer = (body: unknown, init?: ResponseInit) =>
  fetchMock.mockImplementation(async () => reply(body, init))
const sentHeaders = () => fetchMock.mock.lastCall?.[1].headers as Record<string, string>

/**
 * What callers get for an expired login. Its `msg` is empty even when the server sent a text: that
 * text goes to the login prompt.
 */
const expired = { code: 99, errCode: 99, data: {}, msg: '' }

beforeEach(async () => {
  fetchMock.mockReset()
  Object.assign(session, { isOverdue: false, isNoUserInfo: false })
  await storeToken('first')
})

test('sends the headers that identify the user and the device to the API', async () => {
  await Storage.save('registerID', '12', { crypt: true })
  // The code is a text here. `parseEnvelope` converts it to a number before `send` compares it
  // with 0.
  answer({ code: '0', data: { vipStatus: 'Y' } })
  await expect(api.get('/vipCenter/vipInfo', { params: { a: '一 二' } })).resolves.toEqual({
    vipStatus: 'Y',
  })
  expect(fetchMock.mock.lastCall?.[0]).toBe(
    `${config.api}/vipCenter/vipInfo?a=%E4%B8%80%20%E4%BA%8C`,
  )
  expect(sentHeaders()).toMatchObject({
    version: config.version,
    token: 'first',
    registerFrom: 'APP',
    sysId: 'qvt',
    registerID: '12',
  })
  expect(fetchMock.mock.lastCall?.[1].redirect).toBe('error')
})

test('callers can replace every header but the one that identifies an iPhone', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  answer({ code: 0 })
  await api.get('/any', { headers: { from: 'elsewhere', sysId: 'own' } })
  // Restores the platform before the expectation, so that a failure there can't leave the later
  // tests on iOS.
  jest.restoreAllMocks()
  expect(sentHeaders()).toMatchObject({ from: 'IOS', sysId: 'own' })
})

test('another server learns nothing about the user, and cannot replace her token', async () => {
  answer({ code: 0 }, { headers: { newtoken: 'foreign' } })
  await api.post('https://elsewhere.example/options', { data: {} })
  expect(sentHeaders()).toEqual({ 'content-type': 'application/json' })
  expect(fetchMock.mock.lastCall?.[1].redirect).toBe('follow')
  expect(await readToken()).toBe('first')
})

describe('a renewed token', () => {
  const renewed = { headers: { newtoken: 'renewed' } }

  test('replaces the token that was sent', async () => {
    answer({ code: 0 }, renewed)
    await api.get('/any')
    expect(await readToken()).toBe('renewed')
  })

  test('is used even if the device has no room to store it', async () => {
    // `send` swallows the failed write, so the new token can be read back only if the session also
    // keeps it outside the storage.
    jest.spyOn(Storage, 'save').mockRejectedValueOnce(new Error())
    answer({ code: 0 }, renewed)
    await api.get('/any')
    expect(await readToken()).toBe('renewed')
  })

  test.each([
    ['a sign-out', forgetToken, ''],
    ['another sign-in', () => storeToken('second'), 'second'],
  ])('is ignored after %s', async (_, change, expected) => {
    // The login changes while the request is under way: after its token was read, but before the
    // response arrives.
    fetchMock.mockImplementation(async () => {
      await change()
      return reply({ code: 0 }, renewed)
    })
    // The request still resolves and only the renewal is dropped: `renewToken` also receives the
    // token that was sent, which is no longer the current one.
    await api.get('/any')
    expect(await readToken()).toBe(expected)
  })
})

describe('an expired login', () => {
  const prompts: unknown[] = []
  eventBus.on('@app-login-overdue', (prompt) => prompts.push(prompt))
  // Empties the array in place, because the listener is subscribed once and keeps pushing into
  // this same array.
  beforeEach(() => prompts.splice(0))

  test('opens one login prompt, and stops further requests until the next sign-in', async () => {
    answer({ code: 99, msg: '登录已过期' })
    const options = { cfg: { loginPopup: { needLogin: true } } }
    // Both requests leave before either answer arrives. The first answer sets `isOverdue`, and the
    // second finds it set and opens no further prompt.
    const results = await Promise.allSettled([api.get('/a', options), api.get('/b', options)])
    expect(results.map((result) => 'reason' in result && result.reason)).toEqual([expired, expired])
    expect(prompts).toEqual([{ msg: '登录已过期', needLogin: true }])

    // Rejected before `fetch` is reached, so the count stays at the two earlier calls.
    await expect(api.get('/c')).rejects.toEqual(expired)
    expect(fetchMock).toHaveBeenCalledTimes(2)
    answer({ code: 0, data: 'open' })
    await expect(api.post('/hotupdate/list', { cfg: { auth: 'anon' } })).resolves.toBe('open')

    // Signing in has to clear `isOverdue`, or the next request would be rejected without being
    // sent.
    await storeToken('second')
    await expect(api.get('/c')).resolves.toBe('open')
  })

  test('is not mentioned to a visitor, who is asked to sign in', async () => {
    await forgetToken()
    answer({ code: 99, msg: '登录已过期' })
    await expect(api.get('/form')).rejects.toEqual(expired)
    expect(prompts).toEqual([{ msg: '您还未登录，请先登录' }])
  })

  test("opens no prompt for requests that forbid it, which aren't sent without a login, nor if the user has signed in again since", async () => {
    answer({ code: 99 })
    // The device still has a token, so this request is sent. Its failure must not set `isOverdue`,
    // or `/slow` below would never reach the server.
    await expect(api.get('/count', { cfg: { noLoginPopup: true } })).rejects.toEqual(expired)
    // `/slow` is sent with "first", but "second" is current when the refusal arrives, so the
    // refusal concerns a login that is already replaced.
    fetchMock.mockImplementation(async () => {
      await storeToken('second')
      return reply({ code: 99 })
    })
    await expect(api.get('/slow')).rejects.toEqual(expired)
    await forgetToken()
    // Forgets the recorded calls but keeps the implementation, so the counts below start at zero.
    fetchMock.mockClear()
    await expect(api.get('/count', { cfg: { noLoginPopup: true } })).rejects.toEqual(expired)
    expect(fetchMock).not.toHaveBeenCalled()
    // Only a request that needs no login ("anon") is sent without one.
    await expect(api.get('/count', { cfg: { noLoginPopup: true, auth: 'anon' } })).rejects.toEqual(
      expired,
    )
    expect(fetchMock).toHaveBeenCalledTimes(1)
    expect(prompts).toEqual([])
  })
})

test('a request with its own token neither renews nor ends the login of the device', async () => {
  const prompt = jest.fn()
  eventBus.on('@app-login-overdue', prompt)
  answer({ code: 0, data: 'hers' }, { headers: { newtoken: 'renewed' } })
  // Would stop an ordinary request, but not one that brings its own token.
  session.isOverdue = true
  await expect(api.get('/report', { cfg: { token: 'of the address' } })).resolves.toBe('hers')
  expect(sentHeaders().token).toBe('of the address')
  answer({ code: 99, msg: '登录已过期' })
  const request = api.get('/report', { cfg: { token: 'of the address' } })
  // Unlike `expired`, this failure keeps the server's text, because `send` throws it before it
  // reaches the code for expired logins.
  await expect(request).rejects.toEqual({ code: 99, msg: '登录已过期' })
  expect(await readToken()).toBe('first')
  expect(prompt).not.toHaveBeenCalled()
})

test('a user with an incomplete profile is told so once, though each request fails', async () => {
  const notices: unknown[] = []
  eventBus.on('@app-no-userinfo', (notice) => notices.push(notice))
  answer({ code: 90, msg: '请完善信息' })
  await expect(api.get('/a')).rejects.toMatchObject({ code: 90, msg: '请完善信息' })
  await expect(api.get('/a')).rejects.toMatchObject({ code: 90 })
  expect(notices).toEqual(['请完善信息'])

  // A new sign-in resets `isNoUserInfo`, so the next failure is announced again.
  await storeToken('second')
  await expect(api.get('/a')).rejects.toMatchObject({ code: 90 })
  expect(notices).toHaveLength(2)
})

// Each row holds a name, the body, the status and the expected failure. With status 200 the body
// decides: code "98" becomes the number 98 and its data reaches the caller, while a body that
// can't be parsed gives a general message. With 404 and 502 the body is never parsed.
test.each([
  [
    'an order that exists already',
    { code: '98', data: { docNo: '1' } },
    200,
    { code: 98, data: { docNo: '1' } },
  ],
  ['the page of a proxy', '<html>', 200, { msg: '服务器错误' }],
  ['an incomplete response', '{"code":0,"da', 200, { msg: '服务器错误' }],
  ['an empty response', '', 200, { msg: '服务器错误' }],
  ['an unknown URL', '', 404, { msg: `请求地址出错: ${config.api}/a` }],
  ['a gateway timeout', '', 502, { msg: '请求数据超时，请刷新页面重试' }],
])('rejects with the right failure for %s', async (_, body, status, failure) => {
  answer(body, { status })
  await expect(api.get('/a')).rejects.toEqual(failure)
})

test('a null in a response becomes undefined', async () => {
  answer({ code: 0, msg: null, data: { cellPhone: null, days: [null, { shift: null, id: 0 }] } })
  const data = await api.get<{ days: unknown[] }>('/a')
  // `toStrictEqual` tells a missing key from an undefined one. Null fields must be gone, whereas a
  // null in a list leaves undefined, so the later entries keep their positions.
  expect(data).toStrictEqual({ days: [undefined, { id: 0 }] })
  answer({ code: 0, data: null })
  await expect(api.get('/a')).resolves.toBeUndefined()
})

test('rejects with a message when the connection is lost, and after a timeout', async () => {
  fetchMock.mockRejectedValue(new TypeError('Network request failed'))
  await expect(api.get('/a')).rejects.toEqual({ msg: '网络有误' })

  jest.useFakeTimers()
  // This `fetch` never answers and rejects only when its signal is aborted, so nothing but the
  // client's own timeout of 60 seconds can end the requests.
  fetchMock.mockImplementation(
    (_, { signal }) =>
      new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal))),
  )
  // Catches the failures at once, since they occur while the clock is being advanced, before
  // anything awaits the requests.
  const requests = ['/a', '/b'].map((path) => api.get(path).catch((failure) => failure))
  await jest.advanceTimersByTimeAsync(60_000)
  const [first, second] = await Promise.all(requests)
  expect(first).toEqual({ msg: '请求数据超时，请刷新页面重试' })
  // A page shows each failure once, and would take the same object for one that it has shown already.
  expect(second).not.toBe(first)
  jest.useRealTimers()
})

test('resolves with the bytes of a file, and rejects if the server refuses to send it', async () => {
  answer('PNG')
  const bytes = await api.get<ArrayBuffer>('/code', { responseType: 'arraybuffer' })
  expect(new TextDecoder().decode(bytes)).toBe('PNG')
  // The JSON content type makes `exchange` read the answer as text although a file was requested.
  // A string body would otherwise be labelled plain text and be returned as bytes.
  answer({ code: 1, msg: '无权限' }, { headers: { 'content-type': 'application/json' } })
  await expect(api.get('/code', { responseType: 'arraybuffer' })).rejects.toMatchObject({
    msg: '无权限',
  })
})
