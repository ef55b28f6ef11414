import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Text, View } from 'react-native'
import { Provider } from 'react-redux'
import { ApiClient } from '@/api/client'
import { storeToken } from '@/api/session'
import type { LoginPopupProps } from '@/components/LoginPopup'
import { PanelHost } from '@/components/Modal/PanelHost'
import { Popup } from '@/components/Modal/popup'
import { ToastHost } from '@/components/Toast/ToastHost'
import { navigateByRoot } from '@/routes/rootNavigation'
import { logout, updateToken } from '@/services/auth'
import { findUser } from '@/services/auth/account'
import { store } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { useLostUser, useSessionEvents } from './sessionEvents'

jest.mock('@/components/LoginForm', () => {
  const { Text } = jest.requireActual('react-native')
  const LoginForm = ({ onSuccess }: LoginPopupProps) => (
    <Text onPress={() => onSuccess?.()}>登录</Text>
  )
  return { __esModule: true, default: LoginForm }
})
jest.mock('@/routes/rootNavigation', () => ({
  ...jest.requireActual('@/routes/rootNavigation'),
  navigateByRoot: jest.fn(),
}))

const mockReply = { code: 0 }
const fetched = jest
  .spyOn(globalThis, 'fetch')
  .mockImplementation(async () => new Response(JSON.stringify(mockReply)))

const api = new ApiClient()
const request = (times = 1) =>
  act(async () => {
    await Promise.allSettled(Array.from({ length: times }, () => api.get('/user/userInfo')))
    await jest.advanceTimersByTimeAsync(1000)
  })
const wait = () => act(async () => jest.advanceTimersByTimeAsync(1000))
const countForms = () => screen.queryAllByText('登录').length

function Listener() {
  useSessionEvents()
  return null
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  render(
    <View>
      <Listener />
      <PanelHost />
      <ToastHost />
    </View>,
  )
})

test.each([
  ['the form was closed', () => void fireEvent.press(screen.getByLabelText('关闭'))],
  ['another popup has replaced the form', () => Popup.show(<Text>更新</Text>)],
])('an expired login opens one login form, and blocks requests until %s', async (_, leave) => {
  mockReply.code = 99
  await request(3)
  expect(countForms()).toBe(1)
  await request()
  expect(fetched).toHaveBeenCalledTimes(3)
  await act(async () => leave())
  await wait()
  expect(countForms()).toBe(0)
  await request()
  expect([fetched.mock.calls.length, countForms()]).toEqual([4, 1])
  act(Popup.hide)
  await wait()
})

test('a sign-in closes the form and allows requests again', async () => {
  mockReply.code = 99
  await request()
  mockReply.code = 0
  fireEvent.press(screen.getByText('登录'))
  await request()
  expect([fetched.mock.calls.length, countForms()]).toEqual([2, 0])
})

test('a user with an incomplete profile is told so once, and so is the next user', async () => {
  const notices = () => screen.queryAllByText(/^您的个人信息还未完善/).length
  mockReply.code = 90
  await request(2)
  expect(notices()).toBe(1)
  act(() => eventBus.emit('@app-logout'))
  expect(notices()).toBe(0)
  await request()
  fireEvent.press(screen.getByText('去完善'))
  const params = { isEmpty: true, back: true }
  expect(navigateByRoot).toHaveBeenCalledWith('Auth', { screen: 'Personal', params })
  expect(notices()).toBe(0)
})

test("the user's record is asked for until the server answers, or she signs out", async () => {
  mockReply.code = 0
  await storeToken('token')
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
  renderHook(useLostUser, { wrapper })
  const lose = () =>
    act(async () => {
      store.dispatch(updateToken('token'))
      fetched
        .mockRejectedValueOnce(new Error('offline'))
        .mockRejectedValueOnce(new Error('offline'))
      await store.dispatch(findUser()).catch(() => {})
    })
  async function waitLong() {
    for (let second = 0; second < 200; second += 1) await wait()
  }

  await lose()
  expect(store.getState().auth.isUserKnown).toBe(false)
  await waitLong()
  expect(fetched).toHaveBeenCalledTimes(3)
  expect(store.getState().auth.isUserKnown).toBe(true)

  await act(async () => store.dispatch(logout()))
  await lose()
  await act(async () => store.dispatch(logout()))
  await waitLong()
  expect(fetched).toHaveBeenCalledTimes(4)
})
