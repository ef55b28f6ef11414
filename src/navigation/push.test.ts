import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import JCore from 'jcore-react-native'
import JPush from 'jpush-react-native'
import { toast } from '@/components/Toast/toasts'
import { Storage } from '@/platform/storage'
import { useAppPush } from './push'

const mockTab = { isHome: true }
jest.mock('./homeTab', () => ({ isOnHomeTab: () => mockTab.isHome }))
const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})

jest.mock('jcore-react-native', () => ({ setAuth: jest.fn() }))
jest.mock('jpush-react-native', () => ({
  setLoggerEnable: jest.fn(),
  init: jest.fn(),
  getRegistrationID: jest.fn(),
  addConnectEventListener: jest.fn(),
  addNotificationListener: jest.fn(),
  pageEnterTo: jest.fn(),
  removeListener: jest.fn(),
  pageLeave: jest.fn(),
}))

function start() {
  renderHook(useAppPush)
  return act(async () => {})
}

test('the push service stays off until the user has agreed to the privacy policy', async () => {
  await start()
  expect(JCore.setAuth).toHaveBeenCalledWith(false)
  expect(JPush.init).not.toHaveBeenCalled()
})

test('the app registers the device, and shows notifications on the Home tab only', async () => {
  await AsyncStorage.setItem('@orvanta:IS_AGREE', 'yes')
  const registerID = () => Storage.getText('registerID', { crypt: true })
  jest.mocked(JPush.getRegistrationID).mockImplementation((tell) => tell({ registerID: '' }))
  await start()
  expect(JCore.setAuth).toHaveBeenLastCalledWith(true)
  expect(JPush.init).toHaveBeenCalledTimes(1)
  expect(await registerID()).toBeUndefined()

  // The service may know the id only once it is connected.
  jest
    .mocked(JPush.getRegistrationID)
    .mockImplementation((tell) => tell({ registerID: 'device-1' }))
  jest.mocked(JPush.addConnectEventListener).mock.lastCall?.[0]({ connectEnable: true })
  await waitFor(async () => expect(await registerID()).toBe('device-1'))

  const notify = (content: string, notificationEventType = 'notificationArrived') =>
    jest
      .mocked(JPush.addNotificationListener)
      .mock.lastCall?.[0]({ content, notificationEventType } as never)
  notify('您有新的排班')
  notify('已清除', 'notificationDismissed')
  mockTab.isHome = false
  notify('考试中')
  expect(toasts.mock.calls.map(([text]) => text)).toEqual(['您有新的排班'])
})
