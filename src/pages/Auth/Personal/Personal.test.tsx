/*
 * Tests the profile page with the app's store and panel host, while navigation and `fetch` are
 * replaced. Each test gives `open` a table of answers by path, works the page through its labels
 * and texts, and then checks the requests recorded in `sent`. The timers are fake, so steps that
 * start a request or open a panel are followed by `wait`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect as mockEffect } from 'react'
import { Provider } from 'react-redux'
import { PanelHost } from '@/components/Modal/PanelHost'
import { config } from '@/config'
import type { AuthScreens, ScreenProps } from '@/routes/routes'
import type { UserInfo } from '@/services/auth'
import { store } from '@/store'
import { Personal } from '.'

/**
 * The prefix `mock` is needed here and for `mockEffect`: `jest.mock` is hoisted, and Jest's Babel
 * plugin rejects other outside variables in its factory.
 */
const mockGoBack = jest.fn()
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // No navigator is rendered, so a focus effect runs as a plain effect, and again when its
  // callback changes.
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
  useNavigation: () => ({ canGoBack: () => true, isFocused: () => true, goBack: mockGoBack }),
}))

let sent: { path: string; body: Record<string, unknown> }[]
let answers: Record<string, object>
// A path without an entry in `answers` succeeds with empty data. An entry is spread last, so `{
// code: 1 }` alone changes the code and keeps `data: {}`.
jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
  const path = new URL(String(address)).pathname.replace('/meetapi/', '')
  sent.push({ path, body: JSON.parse(String(init?.body ?? '{}')) })
  return new Response(JSON.stringify({ code: 0, data: {}, ...answers[path] }))
})
const sentTo = (path: string) => sent.filter((one) => one.path === path).map(({ body }) => body)

const wait = () => act(async () => jest.advanceTimersByTimeAsync(500))
/**
 * Has to come first in a test: it installs the fake timers and empties `sent` before the page
 * renders.
 */
async function open(replies: Record<string, object>, type?: string) {
  jest.useFakeTimers()
  sent = []
  answers = replies
  const props = { route: { params: { back: true, type } } }
  render(
    <Provider store={store}>
      <Personal {...(props as ScreenProps<AuthScreens, 'Personal'>)} />
      <PanelHost />
    </Provider>,
  )
  await wait()
}
async function press(text: string) {
  fireEvent.press(screen.getByText(text))
  await wait()
}
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text)

/**
 * The department is named 内科 here but 心血管内科 in the answer for branch 101. The first test can thus
 * tell that the page shows the name looked up by the code.
 */
const lin: UserInfo = {
  id: 7,
  userName: '林晓雯',
  gender: 1 as never,
  email: 'lin.xw+ward@mail.example',
  hospital: 'YZ',
  hospitalName: '第一医院',
  branch: '101',
  department: '内科',
  province: '330000',
  provinceLabel: '浙江省',
}

test('a nurse of a hospital can change her name and province, but not her workplace', async () => {
  await open({
    'user/userInfo': { data: lin },
    'user/queryHosManageDepartment/YZ': { data: [{ value: '101', label: '心血管内科' }] },
  })
  expect(screen.getByText('心血管内科')).toBeTruthy()
  expect(screen.queryByLabelText('单位')).toBeNull()
  expect(screen.getByRole('radio', { name: '男' })).toBeChecked()

  // An empty name must stop the form before a request to save is sent.
  type('姓名', '')
  await press('保存')
  expect(screen.getByText('姓名不能为空')).toBeTruthy()
  expect(sentTo('user/updateUserInfo')).toEqual([])

  type('姓名', '林小雯')
  fireEvent.press(screen.getByLabelText(/^省份/))
  await wait()
  await press('北京')
  await press('保存')
  // Fields she hasn't touched are sent as well, `workUnit` is filled from `hospitalName`, and the
  // missing picture becomes the default one.
  expect(sentTo('user/updateUserInfo')).toMatchObject([
    {
      id: 7,
      userName: '林小雯',
      email: lin.email,
      workUnit: '第一医院',
      province: '110000',
      provinceLabel: '北京',
      headimgurl: config.defaultAvatarUrl,
    },
  ])
  await press('确定')
  expect(mockGoBack).toHaveBeenCalledTimes(1)
})

test('an account binds its phone number only once, even if saving the profile fails', async () => {
  // `user/bindUser` has no entry in the table, so binding succeeds while saving the profile is
  // refused.
  const refused = { code: 1, msg: '系统繁忙' }
  await open(
    {
      'user/userInfo': { code: 1, data: { id: 8, userName: '用户undefined' } },
      'user/updateUserInfo': refused,
    },
    'N2',
  )
  // The record has no phone number, so the filled-in name ends in "undefined" and must still be
  // recognised and left blank.
  expect(screen.getByLabelText('姓名').props.value).toBe('')
  type('姓名', '王芳')
  type('手机号', '13900000001')
  type('新密码', 'Pelura2026')
  await press('保存')
  expect(screen.getByText('请输入验证码')).toBeTruthy()
  type('验证码', '123456')
  await press('保存')
  expect(screen.getByText(refused.msg)).toBeTruthy()
  expect(screen.getByLabelText('姓名').props.value).toBe('王芳')

  await press('保存')
  // The second save repeats only the profile request: one call to bind, two to update.
  expect(sentTo('user/bindUser')).toHaveLength(1)
  expect(sentTo('user/updateUserInfo')).toHaveLength(2)
})
