/*
 * Renders the buttons as the applicant of a leave application sees them, with the real store and
 * the hosts for panels and toasts, and operates them by their labels. Navigation and the WeChat
 * call are mocked, so the tests check what reaches the share function and which message appears
 * when it rejects.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { config } from '@/config'
import { shareByWeChat } from '@/platform/weChat'
import { store } from '@/store'
import { FlowActions } from './FlowActions'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
}))
jest.mock('@/platform/weChat', () => ({ shareByWeChat: jest.fn(async () => {}) }))
const share = jest.mocked(shareByWeChat)

/**
 * Fake timers don't advance on their own. Moving them 300 ms inside `act` lets the panel and
 * pending promises settle before the next lookup.
 */
const press = async (label: string) => {
  fireEvent.press(screen.getByText(label))
  await act(() => jest.advanceTimersByTimeAsync(300))
}

beforeEach(() => {
  jest.useFakeTimers()
  render(
    <Provider store={store}>
      <FlowActions id={3} type="ASKLEAVE" title="王芳请假申请" viewer="applicant" />
      <PanelHost />
      <ToastHost />
    </Provider>,
  )
})

test('a user shares an application in a chat, with a link that is the same for everybody', async () => {
  await press('分享')
  await press('微信好友')
  expect(share).toHaveBeenCalledWith(
    {
      title: '王芳请假申请',
      description: '申请理由：无',
      link: `${config.domain}${config.routerBase}/AskLeaveDetail?id=3`,
      picture: config.applicationShareUrl,
    },
    0,
  )
})

test('a user without WeChat is told so', async () => {
  share.mockRejectedValue({ msg: '您的设备上未检测到微信客户端' })
  await press('分享')
  await press('朋友圈')
  expect(screen.getByText('您的设备上未检测到微信客户端')).toBeTruthy()
})
