import AsyncStorage from '@react-native-async-storage/async-storage'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import * as Updates from 'expo-updates'
import { BackHandler, DeviceEventEmitter, Linking, Text } from 'react-native'
import { dialogs } from '@/components/Modal/dialog'
import { PanelHost } from '@/components/Modal/PanelHost'
import { Popup } from '@/components/Modal/popup'
import { ToastHost } from '@/components/Toast/ToastHost'
import { Storage } from '@/platform/storage'
import { navigateByRoot, rootNavigation } from '@/routes/rootNavigation'
import type { RequestAction } from '@/services/request'
import type { HotUpdateOptions, VersionInfo } from '@/services/versions'
import { useCheckApp } from './checkApp'
import { isNewer } from './versions'

const mockServer: { versions: VersionInfo; sysStatus?: number } = { versions: {} }
jest.mock('@/store', () => {
  const get = async () => ({ sysStatus: mockServer.sysStatus })
  const post = async () => mockServer.versions
  const dispatch = ({ promise }: RequestAction<unknown>) =>
    promise({ get, post } as never, {} as never)
  return { useDispatch: () => dispatch }
})

const mockProgress = { downloadProgress: 0 }
jest.mock('expo-updates', () => ({
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
  useUpdates: () => mockProgress,
}))
const updates = jest.mocked(Updates)
const exitApp = jest.spyOn(BackHandler, 'exitApp').mockImplementation()
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)

const Tabs = createBottomTabNavigator()
const Empty = () => null
function Navigator() {
  useCheckApp()
  return (
    <Tabs.Navigator>
      <Tabs.Screen name="Home" component={Empty} />
      <Tabs.Screen name="Exam" component={Empty} />
    </Tabs.Navigator>
  )
}

const wait = (time = 1000) => act(async () => jest.advanceTimersByTimeAsync(time))
const press = async (label: string) => {
  fireEvent.press(screen.getByText(label))
  await wait()
}
/** Presses the phone's back button, which only Android has. */
const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'))
const hasText = (text: string | RegExp) => screen.queryByText(text) !== null
const go = (route: 'Home' | 'Exam') => act(async () => void navigateByRoot(route))

const open = () =>
  render(
    <>
      <NavigationContainer ref={rootNavigation}>
        <Navigator />
      </NavigationContainer>
      <PanelHost />
      <ToastHost />
    </>,
  )

async function start() {
  open()
  await wait()
}

async function comeBack() {
  await go('Exam')
  await go('Home')
  await wait()
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await AsyncStorage.clear()
  await Storage.save('IS_AGREE', 'yes')
  mockServer.versions = {}
  mockServer.sysStatus = 2
  updates.checkForUpdateAsync.mockResolvedValue({ isAvailable: false } as never)
  updates.fetchUpdateAsync.mockResolvedValue({ isNew: true } as never)
})

afterEach(async () => {
  for (const key of ['maintenance', 'store-update']) act(() => dialogs.dismiss(key))
  await wait()
})

const release = (appVersion: string, alwaysPopup = false) => {
  const store = { appVersion, alwaysPopup, url: 'https://store.example/pelura' }
  return { ios: store, android: store }
}

test('the consent dialog stays until the user agrees, and then only an update is offered', async () => {
  await AsyncStorage.clear()
  mockServer.versions = { packages: release('9.0'), maintenance: { version: 1, msg: '今晚维护' } }
  await start()
  pressBack()
  await press('退出应用')
  expect(exitApp).toHaveBeenCalled()
  expect(hasText('服务协议和隐私政策')).toBe(true)
  await press('同意并接受')
  expect(await Storage.get('IS_AGREE')).toBe('yes')
  expect([hasText('今晚维护'), hasText('发现有新版本，是否更新？')]).toEqual([false, true])
})

test.each([
  ['shown if it is the first one', undefined, { version: 2 }, true],
  ['shown if it is newer than the closed one', { version: 9 }, { version: 10 }, true],
  ['not shown again after the user has closed it', { version: 2 }, { version: 2 }, false],
  ['shown again if the server insists', { version: 2 }, { version: 2, alwaysPopup: true }, true],
])('a maintenance notice is %s: %j, %j', async (_, closed, notice, isShown) => {
  if (closed) await Storage.save('MAINTENANCE', closed)
  mockServer.versions = { maintenance: { ...notice, canClose: true, msg: '今晚维护' } }
  await start()
  expect(hasText('今晚维护')).toBe(isShown)
  if (!isShown) return
  await press('知道了')
  expect(hasText('今晚维护')).toBe(false)
  expect(await Storage.get('MAINTENANCE')).toMatchObject(notice)
})

test('a maintenance notice without a close button blocks the app, and no update is offered', async () => {
  mockServer.versions = { packages: release('9.0'), maintenance: { version: 1 } }
  await start()
  pressBack()
  await press('维护中...')
  expect([hasText('服务器维护公告'), hasText('立即更新')]).toEqual([true, false])
})

test('the user can skip a version in the store until the next one is released', async () => {
  mockServer.versions = { packages: release('9.0', true) }
  await start()
  await press('立即更新')
  expect(openURL).toHaveBeenCalledWith('https://store.example/pelura')
  await press('不再提醒')
  expect(updates.checkForUpdateAsync).not.toHaveBeenCalled()
  await comeBack()
  expect(hasText('立即更新')).toBe(false)
  expect(updates.checkForUpdateAsync).toHaveBeenCalledTimes(1)
  mockServer.versions = { packages: release('9.0.1') }
  await comeBack()
  expect([hasText('立即更新'), hasText('下次再说')]).toEqual([true, false])
})

test.each([1, 5, undefined])('no update is offered in system status %s', async (sysStatus) => {
  mockServer.versions = { packages: release('9.0') }
  mockServer.sysStatus = sysStatus
  await start()
  expect(hasText('立即更新')).toBe(false)
})

test('a late response does not interrupt the user on another screen', async () => {
  mockServer.versions = { packages: release('9.0') }
  open()
  await go('Exam')
  await wait()
  expect(hasText('立即更新')).toBe(false)
})

describe('an update over the air', () => {
  const offer = (options?: HotUpdateOptions, metadata = {}) => {
    const packages = release('1.0')
    mockServer.versions = {
      packages: { ...packages, codePush: { ios: options, android: options } },
    }
    const found = { isAvailable: true, manifest: { metadata } }
    updates.checkForUpdateAsync.mockResolvedValue(found as never)
  }

  test.each([
    ['installed at once if there are no options', undefined, 1, 1],
    ['kept for the next start', { installMode: 'ON_NEXT_RESTART' }, 1, 0],
    ['not downloaded if the options cancel it', { cancel: true }, 0, 0],
  ])('is %s', async (_, options, downloads, restarts) => {
    offer(options)
    await start()
    expect(updates.fetchUpdateAsync).toHaveBeenCalledTimes(downloads)
    expect(updates.reloadAsync).toHaveBeenCalledTimes(restarts)
  })

  test.each([
    ['on another screen', () => go('Exam')],
    ['in a popup', () => act(async () => Popup.show(<Text>登录</Text>))],
  ])('does not restart the app while the user is busy %s', async (_, work) => {
    offer()
    let finish = (_: unknown) => {}
    updates.fetchUpdateAsync.mockReturnValueOnce(
      new Promise((resolve) => (finish = resolve)) as never,
    )
    await start()
    await work()
    await act(async () => finish({ isNew: true }))
    expect(updates.reloadAsync).not.toHaveBeenCalled()
    act(Popup.hide)
    await comeBack()
    expect(updates.reloadAsync).toHaveBeenCalled()
  })

  test('can be refused, and is offered again when the user returns to Home', async () => {
    offer({ updateDialog: true }, { description: '修复排班' })
    await start()
    expect(hasText('修复排班')).toBe(true)
    await press('残忍拒绝')
    expect(updates.fetchUpdateAsync).not.toHaveBeenCalled()
    await comeBack()
    expect(hasText('修复排班')).toBe(true)
    await press('残忍拒绝')
  })

  test('shows its progress, and its error message can be closed', async () => {
    offer({ updateDialog: true }, { mandatory: 'true' })
    let fail = (_: unknown) => {}
    updates.fetchUpdateAsync.mockReturnValueOnce(
      new Promise((_, reject) => (fail = reject)) as never,
    )
    mockProgress.downloadProgress = 0.999
    await start()
    expect(hasText('残忍拒绝')).toBe(false)
    await press('立即更新')
    expect([hasText('更新中'), hasText('正在下载：99%')]).toEqual([true, true])
    await act(async () => fail(new Error()))
    await wait()
    expect([hasText('更新中'), hasText('更新失败')]).toEqual([false, true])
    await press('确定')
    expect(hasText('更新失败')).toBe(false)
    expect(updates.reloadAsync).not.toHaveBeenCalled()
  })
})

test.each([
  ['1.2.1', '1.2', true],
  ['1.2', '1.2.0', false],
  ['3.10.0', '3.9.9', true],
  ['3.2.0', '3.3', false],
  ['3.x.1', '3.2.0', true],
  [4, '3.2.0', false],
])('version %s is newer than %s: %s', (version, than, expected) => {
  expect(isNewer(version, than)).toBe(expected)
})
