/*
 * Tests the whole sign-in form against fakes of the fingerprint sensor, the password digest, the
 * mobile carrier and the server. Tests set `mockSensor`, `mockCarrier` and `answers` before they
 * open the form, then press texts as a user would, and compare the recorded requests and the
 * remembered accounts. The fakes are shared by all tests, so `beforeEach` sets them back. Timers
 * are fake too: nothing that waits goes on until `wait` moves the clock.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { AuthenticationType } from 'expo-local-authentication'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { session } from '@/api/session'
import { store } from '@/store'
import { PanelHost } from '../Modal/PanelHost'
import { ToastHost } from '../Toast/ToastHost'
import LoginForm from '.'
import { readAccounts, rememberAccount } from './rememberedAccounts'
import { useLoginModes } from './useLoginModes'

const [LIN, ZHOU] = ['13800000001', '13800000002'] as const

/**
 * Jest moves `jest.mock` calls above the imports, and their factories may only use outside
 * variables whose names begin with `mock`. The functions below read this object when they are
 * called, so a test can change it at any time before.
 */
const mockSensor = { types: [1], answer: { success: true } as object }
jest.mock('expo-local-authentication', () => ({
  AuthenticationType: { FINGERPRINT: 1, FACIAL_RECOGNITION: 2 },
  isEnrolledAsync: async () => true,
  supportedAuthenticationTypesAsync: async () => mockSensor.types,
  authenticateAsync: async () => mockSensor.answer,
}))

// A readable digest lets the tests tell a remembered password from a typed one, and show that the
// typed text itself isn't sent.
jest.mock('@/platform/passwordDigest', () => ({
  passwordDigest: async (password: string) => `digest of ${password}`,
}))

/** A fake of the mobile carrier's SDK. */
const mockCarrier = {
  isAvailable: false,
  calls: [] as string[],
  listeners: {} as Record<string, (answer: object) => void>,
  init: async () => {},
  checkEnvAvailable: async () => mockCarrier.isAvailable,
  prefetch: async () => {},
  getOperatorType: async () => '中国移动',
  // Records the slogan in `calls`, so that a test can check its text and its place in the order of
  // calls.
  setUIConfig: async (page: { sloganText: string }) => mockCarrier.calls.push(page.sloganText),
  onePass: async () => mockCarrier.calls.push('open'),
  hideLoginLoading: async () => {},
  quitLoginPage: async () => mockCarrier.calls.push('close'),
  // Keeps one listener for each event: a second one for the same event replaces the first.
  addListener(event: string, listener: (answer: object) => void) {
    mockCarrier.listeners[event] = listener
    return { remove: () => delete mockCarrier.listeners[event] }
  },
}
jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  // The app asks for the module before `mockCarrier` exists: the proxy reads it later.
  requireOptionalNativeModule: (module: string) =>
    module === 'CarrierLogin'
      ? new Proxy({}, { get: (_, name) => mockCarrier[name as keyof typeof mockCarrier] })
      : null,
}))

/** The requests that were sent, and the responses for some paths. */
let sent: { path: string; body: object }[]
/**
 * By the last part of the request's path. An entry replaces whole properties of the default
 * response, so an entry with `code` and `msg` keeps the default `data`.
 */
let answers: Record<string, object>
// Every request succeeds unless `answers` says otherwise. The default `data` has no `loginWay`, so
// the form then offers all modes that the device supports.
jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
  const path = String(address).split('/').pop() ?? ''
  sent.push({ path, body: JSON.parse(String(init?.body ?? '{}')) })
  return new Response(JSON.stringify({ code: 0, data: { token: 'new' }, ...answers[path] }))
})
const sentTo = (path: string) => sent.filter((one) => one.path === path).map(({ body }) => body)
/**
 * Sets the answer to the request for the login way. It must be called before the form opens, since
 * the form asks only once.
 */
const allow = (loginWay: string | number) => {
  answers.getObject = { data: { loginWay } }
}

beforeEach(async () => {
  jest.useFakeTimers()
  Object.assign(mockCarrier, { isAvailable: false, calls: [] })
  Object.assign(mockSensor, { types: [AuthenticationType.FINGERPRINT], answer: { success: true } })
  sent = []
  answers = {}
  // The order matters: the account stored last comes first, so the form opens with `LIN`. Storing
  // both again also undoes what the previous test remembered or forgot.
  await rememberAccount(ZHOU, 'digest of Zhou')
  await rememberAccount(LIN, 'digest of Lin')
})
/**
 * Runs timers and promises for 500 ms inside `act`, so that React has rendered the results before
 * a test goes on.
 */
const wait = () => act(async () => jest.advanceTimersByTimeAsync(500))
// Lets work that a test has left behind finish before the next test resets the fakes.
afterEach(wait)

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
)
const onSuccess = jest.fn()
async function open() {
  onSuccess.mockClear()
  // The hosts are needed as well: the picker, the dialog with the terms and the failure messages
  // are shown outside the form.
  render(
    <>
      <LoginForm onSuccess={onSuccess} />
      <PanelHost />
      <ToastHost />
    </>,
    { wrapper },
  )
  await wait()
}
async function press(text: string) {
  fireEvent.press(screen.getByText(text))
  await wait()
}

// The first press opens the picker through its current value, the second chooses the other
// account. No "同意" follows, because biometrics skip the question about the terms.
test('a fingerprint signs in the account that the user has chosen', async () => {
  await open()
  await press(LIN)
  await press(ZHOU)
  await press('登录')
  expect(sentTo('getMobileToken')).toMatchObject([{ userId: ZHOU, password: 'digest of Zhou' }])
  expect(onSuccess).toHaveBeenCalledTimes(1)
  // The account that signed in last has moved to the front.
  expect((await readAccounts()).map(({ value }) => value)).toEqual([ZHOU, LIN])
})

test('a user who skips the fingerprint check signs in with the remembered password of the chosen account', async () => {
  mockSensor.answer = { success: false, error: 'user_fallback' }
  await open()
  await press(LIN)
  await press(ZHOU)
  await press('登录')
  // The fallback changes only the mode, so the chosen number is still there and the password field
  // is empty. The second press then sends the remembered digest.
  expect(screen.getByLabelText('手机号').props.value).toBe(ZHOU)
  await press('登录')
  await press('同意')
  expect(sentTo('getMobileToken')).toMatchObject([{ userId: ZHOU, password: 'digest of Zhou' }])
})

// Login way 3 doesn't allow `PWD`, so the fallback leads to `CODE`, where the password may stay
// empty because its digest is known.
test('if the server also asks for a code, the remembered password is sent with it', async () => {
  allow(3)
  mockSensor.answer = { success: false, error: 'user_fallback' }
  await open()
  await press('登录')
  fireEvent.changeText(screen.getByLabelText('验证码'), '123456')
  await press('登录 / 注册')
  await press('同意')
  expect(sentTo('getNewMobileToken')).toMatchObject([
    { userId: LIN, password: 'digest of Lin', checkCode: '123456', loginWay: 3 },
  ])
})

test('an account is forgotten when its user signs in without "记住密码"', async () => {
  // Without a sensor the form begins with `PWD`, the mode that has the check box "记住密码".
  mockSensor.types = []
  await open()
  fireEvent.changeText(screen.getByLabelText('密码'), 'Pelura2026')
  await press('记住密码')
  await press('登录')
  await press('同意')
  expect(sentTo('getMobileToken')).toMatchObject([
    { userId: LIN, password: 'digest of Pelura2026' },
  ])
  expect(await readAccounts()).toMatchObject([{ value: ZHOU }])
})

test('a refused sign-in shows the reason, and the form keeps the typed password', async () => {
  answers.getMobileToken = { code: 1, msg: '手机号或密码错误' }
  mockSensor.types = []
  await open()
  fireEvent.changeText(screen.getByLabelText('密码'), 'wrong')
  await press('登录')
  await press('同意')
  expect(screen.getByText('手机号或密码错误')).toBeTruthy()
  expect(screen.getByLabelText('密码').props.value).toBe('wrong')
  expect(onSuccess).not.toHaveBeenCalled()
  expect(await readAccounts()).toHaveLength(2)
})

// The first value is the server's `loginWay`. With "3" and no biometrics, `FINGER` is dropped and
// `PWD` isn't allowed, which leaves `CODE` even for a remembered account. "0" and "unknown" have
// no entry of their own, so they allow all modes.
test.each([
  ['0', true, true, 'FINGER'],
  ['0', true, false, 'PWD'],
  ['0', false, false, 'CODE'],
  ['1', false, false, 'PWD'],
  ['2', true, true, 'CODE'],
  ['3', true, true, 'FINGER'],
  ['3', true, false, 'CODE'],
  ['unknown', false, false, 'CODE'],
])(
  'login way %s, remembered account %s, biometrics %s: the form begins with %s',
  async (way, hasAccount, hasFinger, mode) => {
    allow(way)
    const { result } = renderHook(() => useLoginModes(hasAccount, hasFinger), { wrapper })
    await wait()
    expect(result.current.mode).toBe(mode)
  },
)

describe('the sign-in with the phone number that the mobile carrier confirms', () => {
  const emit = (event: string, answer: object) =>
    act(async () => mockCarrier.listeners[event]?.(answer))

  test("works with the carrier's token, also after the login has expired", async () => {
    mockCarrier.isAvailable = true
    session.isOverdue = true
    await open()
    await press('手机号一键登录')
    await emit('onTokenSuccess', { code: '600000', token: 'carrier token' })
    await wait()
    // The slogan is set before the page opens, and the page is closed once the sign-in is done.
    expect(mockCarrier.calls).toEqual(['认证服务由中国移动提供', 'open', 'close'])
    expect(sentTo('getNewMobileToken')).toMatchObject([
      { userId: '', accessTokenApp: 'carrier token', loginWay: 4 },
    ])
    expect(session.isOverdue).toBe(false)
    // There are no typed values to hand over in this kind of sign-in.
    expect(onSuccess).toHaveBeenCalledWith(undefined)
  })

  test("closes the carrier's page and shows the reason if the carrier or the server refuses the sign-in", async () => {
    mockCarrier.isAvailable = true
    answers.getNewMobileToken = { code: 1, msg: '该号码已停用' }
    await open()
    await emit('onTokenFailed', { code: 700001, msg: '请使用其他方式登录' })
    expect(screen.getByText('请使用其他方式登录')).toBeTruthy()
    await emit('onTokenSuccess', { code: 600000, token: 't' })
    expect(screen.getByText('该号码已停用')).toBeTruthy()
    // One close follows the carrier's refusal, the other comes from the `finally` in
    // `OneClickLogin` after the server's refusal. The page was never opened through the button
    // here, so there is no slogan or "open".
    expect(mockCarrier.calls).toEqual(['close', 'close'])
    expect(onSuccess).not.toHaveBeenCalled()
  })

  test('is only offered if the carrier supports it', async () => {
    await open()
    expect(screen.queryByText('手机号一键登录')).toBeNull()
  })
})
