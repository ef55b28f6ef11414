import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, renderHook } from '@testing-library/react-native'
import { DeviceEventEmitter, NativeModules } from 'react-native'
import { toast } from '@/components/Toast/toasts'
import { Storage } from '@/platform/storage'
import { useAppPush } from './push'

const mockPlace = { isHome: true }
jest.mock('./homeTab', () => ({ isOnHomeTab: () => mockPlace.isHome }))
const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})

const answer = (callback: (reply: object) => void) => callback({ registerID: 'device-1' })
const service = {
  setDebugMode: jest.fn(),
  init: jest.fn(),
  setupWithConfig: jest.fn(),
  getRegistrationID: answer,
  getRegisterId: answer,
}
const setAuth = jest.fn()
Object.assign(NativeModules, { JPushModule: service, JCoreModule: { setAuth } })

function start() {
  renderHook(useAppPush)
  return act(async () => {})
}
const starts = () => service.init.mock.calls.length + service.setupWithConfig.mock.calls.length

test('the service stays off until she has agreed', async () => {
  await start()
  expect(setAuth).toHaveBeenCalledWith(false)
  expect(starts()).toBe(0)
})

test('registers the device, and shows notifications on the Home tab only', async () => {
  await AsyncStorage.setItem('@orvanta:IS_AGREE', 'yes')
  await start()
  expect(setAuth).toHaveBeenLastCalledWith(true)
  expect(starts()).toBe(1)
  expect(await Storage.get('registerID', { crypt: true })).toBe('device-1')

  const notify = (content: string, notificationEventType = 'notificationArrived') =>
    DeviceEventEmitter.emit('NotificationEvent', { content, notificationEventType })
  notify('您有新的排班')
  notify('已清除', 'notificationDismissed')
  mockPlace.isHome = false
  notify('考试中')
  expect(toasts.mock.calls.map(([text]) => text)).toEqual(['您有新的排班'])
})
