import 'react-native-gesture-handler/jestSetup'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { store } from '@/store'
import { PanelHost } from '../Modal/PanelHost'
import { IdentityGate } from './IdentityGate'

let answer = () => {}
jest.spyOn(globalThis, 'fetch').mockImplementation(
  () =>
    new Promise((resolve) => {
      answer = () => resolve(new Response(JSON.stringify({ code: 0, data: false })))
    }),
)

const Meeting = () => (
  <IdentityGate id="10" hasHeader={false}>
    <Text>会议详情</Text>
  </IdentityGate>
)
const Message = () => <Text>消息</Text>

test("a user who isn't invited is asked for her identity on the meeting's page, and on no other page", async () => {
  jest.useFakeTimers()
  const Stack = createStackNavigator<{ Meeting: undefined; Message: undefined }>()
  const navigation = createNavigationContainerRef<{ Meeting: undefined; Message: undefined }>()
  const wait = () => act(() => jest.advanceTimersByTimeAsync(1000))
  const asks = () => !!screen.queryByText('身份校验')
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
  act(() => navigation.navigate('Message'))
  answer()
  await wait()
  expect(asks()).toBe(false)
  act(() => navigation.goBack())
  await wait()
  answer()
  await wait()
  expect(asks()).toBe(true)
})
