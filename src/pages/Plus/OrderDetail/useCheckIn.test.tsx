import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { requestForegroundPermissionsAsync } from 'expo-location'
import { Provider } from 'react-redux'
import { Button } from '@/components/Button'
import { PanelHost } from '@/components/Modal/PanelHost'
import { getCurrentPosition } from '@/platform/location'
import { hasMicrophone } from '@/platform/microphone'
import { store } from '@/store'
import { useCheckIn } from './useCheckIn'

jest.mock('expo-location', () => ({ requestForegroundPermissionsAsync: jest.fn() }))
jest.mock('@/platform/microphone', () => ({
  hasMicrophone: jest.fn(),
  askForMicrophone: async () => false,
}))
jest.mock('@/platform/location', () => ({
  ...jest.requireActual('@/platform/location'),
  getCurrentPosition: jest.fn(),
}))

const Tabs = createBottomTabNavigator()
const move = jest.fn()

function Visit() {
  const { checkIn } = useCheckIn('1', move)
  return <Button label="服务地点签到" onPress={() => void checkIn()} />
}

async function press(label: string) {
  fireEvent.press(screen.getByText(label))
  await act(async () => jest.advanceTimersByTimeAsync(500))
}

async function checkIn(permission: { granted: boolean; canAskAgain: boolean }) {
  jest.mocked(requestForegroundPermissionsAsync).mockResolvedValue(permission as never)
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Tabs.Navigator>
          <Tabs.Screen name="Visit" component={Visit} />
        </Tabs.Navigator>
      </NavigationContainer>
      <PanelHost />
    </Provider>,
  )
  await press('服务地点签到')
}

beforeEach(() => void jest.useFakeTimers())

test('a nurse who has permanently refused access to her location can check in, if she gives a reason', async () => {
  jest.mocked(hasMicrophone).mockResolvedValue(true)
  move.mockRejectedValueOnce({ code: 1, msg: '您不在服务地点' })
  await checkIn({ granted: false, canAskAgain: false })
  await press('确定')
  expect(move).toHaveBeenCalledTimes(1)
  fireEvent.changeText(screen.getByPlaceholderText('请输入强制到达原因'), '小区没有信号')
  await press('强制到达')
  expect(move).toHaveBeenCalledTimes(2)
  await press('取消')
  expect(screen.queryByText('需要位置权限')).toBeNull()
})

test('a nurse whose location is unknown is still told that the app may not use the microphone', async () => {
  jest.mocked(hasMicrophone).mockResolvedValue(false)
  jest.mocked(getCurrentPosition).mockRejectedValue({ msg: '超时' })
  await checkIn({ granted: true, canAskAgain: true })
  expect(screen.getByText('需要麦克风权限来录制音频')).toBeTruthy()
})
