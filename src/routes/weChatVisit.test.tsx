/*
 * Checks that the browser leaves for WeChat only once the data needed on return is stored, and
 * that saved routes can be taken once. A navigation container, a slowed Storage.save and a mocked
 * replacePage work on the shared list `stored`; its copy at the moment of leaving shows what had
 * arrived by then, and in which order.
 */
import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { config } from '@/config'
import { Storage } from '@/platform/storage'
import { rootNavigation } from './rootNavigation'
import { leaveToPay, takeNextRoutes, weiXinAuth } from './weChatVisit'

const mockReplacePage = jest.fn()
jest.mock('@/platform/webPage', () => ({
  // The arrow looks the mock up at call time. jest.mock is hoisted above the imports, so handing
  // over mockReplacePage directly would read the constant before it is set.
  replacePage: (address: string) => mockReplacePage(address),
}))

/**
 * Keeps a working stack state but draws no screen, which is enough for the state event that
 * visitWeChat waits for.
 */
const { Navigator, Screen } = createNavigatorFactory((props: { children: React.ReactNode }) => {
  const { NavigationContent } = useNavigationBuilder(StackRouter, props)
  return <NavigationContent>{null}</NavigationContent>
})()
const Empty = () => null

/** What the device and the tab have stored so far. */
let stored: unknown[]
/** What was stored when the browser went to WeChat's page. */
let storedAtLeave: unknown[]

beforeEach(() => {
  stored = []
  jest.spyOn(Date, 'now').mockReturnValue(1700000000000)
  // The delay exposes a missing await: if weiXinAuth didn't wait for the save, this pair would be
  // absent from `storedAtLeave`.
  jest.spyOn(Storage, 'save').mockImplementation(async (key, value) => {
    await new Promise((resolve) => setTimeout(resolve, 20))
    stored.push([key, value])
  })
  mockReplacePage.mockImplementation(() => {
    // A copy, because later pushes to `stored` would otherwise show up in it.
    storedAtLeave = [...stored]
  })
  render(
    <NavigationContainer
      ref={rootNavigation}
      onStateChange={(state) => stored.push(state?.routes.at(-1)?.params)}
    >
      <Navigator>
        <Screen name="Home" component={Empty} />
        <Screen name="WXAuth" component={Empty} />
      </Navigator>
    </NavigationContainer>,
  )
})
afterEach(() => jest.restoreAllMocks())

test("the browser goes to WeChat's sign-in after the device has stored the routes to open next", async () => {
  const next = [{ name: 'Home' as const }]
  await act(() => weiXinAuth(next))
  expect(storedAtLeave).toEqual([
    ['WX_TEMP_1700000000000', next],
    { screen: 'Grant', params: { time: 1700000000000, type: 'COMMON' } },
  ])
  expect(mockReplacePage.mock.lastCall).toEqual([
    `${config.authUrl}?appid=${config.appid}` +
      `&redirect_uri=${config.domain}/WXAuth/Grant?type=COMMON&response_type=code&type` +
      '&scope=snsapi_base&state=1700000000000&connect_redirect=1#wechat_redirect',
  ])
})

test("the browser goes to WeChat's payment after the tab has stored the order", async () => {
  await act(() => leaveToPay({ type: 'COURSE', id: '7' }))
  const params = { type: 'COURSE', id: '7', time: 1700000000000 }
  // A payment saves no routes, so the parameters of the WXAuth route are the only entry.
  expect(storedAtLeave).toEqual([{ screen: 'Pay', params }])
  expect(mockReplacePage.mock.lastCall[0]).toContain('/WXAuth/Pay?type=COURSE&')
})

const home = { name: 'Home' }
const webcast = { name: 'Webcast' }

test.each([
  ['a success', [home, webcast], true, [home, webcast]],
  ['a failure, without the page that needs the sign-in', [home, webcast], false, [home]],
  ['a failure on the only page', [home], false, [home]],
  ['a failure with its own routes', { success: [webcast], fail: [home] }, false, [home]],
])('returns the routes to open after %s', async (_, next, hasWorked, expected) => {
  // Brings back the Storage.save that beforeEach has replaced; the mock writes nothing that
  // takeNextRoutes could read.
  jest.restoreAllMocks()
  await Storage.save('WX_TEMP_1', next)
  expect(await takeNextRoutes(1, hasWorked)).toEqual(expected)
  // The first call has deleted the key, so the same routes can't be opened twice.
  expect(await takeNextRoutes(1, hasWorked)).toBeUndefined()
})
