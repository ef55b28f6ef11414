/*
 * Puts the gate into a real stack navigator with the real store and replaces only `fetch`, so that
 * each test decides when and how the server answers. `open` renders the meeting's page and lets
 * the first request go out. The tests then settle requests by hand and move the fake clock with
 * `wait`.
 */
import 'react-native-gesture-handler/jestSetup'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { store } from '@/store'
import { PanelHost } from '../Modal/PanelHost'
import { IdentityGate } from './IdentityGate'

/**
 * Each request replaces both functions with its own, so they settle the latest request. Before the
 * first one they do nothing.
 */
let answer = (_isInvited: boolean) => {}
let lose = () => {}
jest.spyOn(globalThis, 'fetch').mockImplementation(
  () =>
    new Promise((resolve, reject) => {
      answer = (data) => resolve(new Response(JSON.stringify({ code: 0, data })))
      lose = () => reject(new TypeError('Failed to fetch'))
    }),
)

const Meeting = () => (
  <IdentityGate id="10" hasHeader={false}>
    <Text>会议详情</Text>
  </IdentityGate>
)
const Message = () => <Text>消息</Text>

const wait = (seconds = 1) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))
const asks = () => !!screen.queryByText('身份校验')

async function open() {
  jest.useFakeTimers()
  const Stack = createStackNavigator<{ Meeting: undefined; Message: undefined }>()
  const navigation = createNavigationContainerRef<{ Meeting: undefined; Message: undefined }>()
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="Meeting" component={Meeting} />
          <Stack.Screen name="Message" component={Message} />
        </Stack.Navigator>
        <PanelHost />
      </NavigationContainer>
    </Provider>,
  )
  await wait()
  return navigation
}

test("a user who isn't invited is asked for her identity on the meeting's page, and on no other page", async () => {
  const navigation = await open()
  act(() => navigation.navigate('Message'))
  // The refusal arrives while the other page covers the meeting.
  answer(false)
  await wait()
  expect(asks()).toBe(false)
  act(() => navigation.goBack())
  await wait()
  // Has an effect only on a request that is still open, as a promise can't be settled twice.
  answer(false)
  await wait()
  expect(asks()).toBe(true)
})

test('an invited user is not asked for her identity because the network has lost the answer', async () => {
  await open()
  lose()
  await wait()
  expect(asks()).toBe(false)
  // Gives the gate time to ask again. The lost request is already rejected, so `answer` needs a
  // newer one to have an effect.
  await wait(5)
  answer(true)
  await wait()
  expect(screen.getByText('会议详情')).toBeOnTheScreen()
})
