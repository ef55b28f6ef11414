import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { lapsedLogin } from '@/api/failure'
import { dialogs } from '@/components/Modal/dialog'
import { PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { rootNavigation } from '@/navigation/rootNavigation'
import { readCode } from '@/platform/codeScanner'
import type { RequestAction } from '@/services/request'
import HomeScan from '.'

const mockPost = jest.fn()
jest.mock('@/store', () => {
  const dispatch = ({ promise }: RequestAction<unknown>) =>
    promise({ post: mockPost } as never, {} as never)
  return { useDispatch: () => dispatch }
})

let mockRead: (text: string) => void = () => {}
jest.mock('@/platform/codeScanner', () => ({
  useCameraPermission: () => true,
  CodeCamera({ onRead }: { onRead: (text: string) => void }) {
    mockRead = onRead
    return null
  },
  pickPicture: async () => 'file:///photo.jpg',
  readCode: jest.fn(),
}))

const Tabs = createBottomTabNavigator()
const Exam = () => null

const wait = (time = 1000) => act(async () => jest.advanceTimersByTimeAsync(time))
const sees = (text: string) => screen.queryByText(text) !== null
async function scan(text: string) {
  await act(async () => mockRead(text))
  await wait()
}
async function press(label: string) {
  fireEvent.press(screen.getByText(label))
  await wait()
}

beforeEach(async () => {
  jest.useFakeTimers()
  mockPost.mockReset().mockResolvedValue({ status: 'Y' })
  render(
    <>
      <NavigationContainer ref={rootNavigation}>
        <Tabs.Navigator>
          <Tabs.Screen name="HomeScan" component={HomeScan} />
          <Tabs.Screen name="Exam" component={Exam} />
        </Tabs.Navigator>
      </NavigationContainer>
      <PanelHost />
      <ToastHost />
    </>,
  )
  await wait()
})

afterEach(async () => {
  await act(async () => dialogs.dismiss('exam-code'))
  await wait()
})

test.each([
  ['NULL', '识别失败，请重新扫码', []],
  ['6901234567892', '二维码有误', []],
  ['U,,5,李娜', '二维码有误', []],
  ['R,12,34,李娜', '识别失败，非二维码或二维码有误', []],
  [
    'A,12,xyz',
    '扫码成功，祝你考试顺利！',
    [['/testPaper/checkExaminerCode', { data: { encrypt: 'xyz' } }]],
  ],
  [
    'U,12,34,李娜,more',
    '【李娜】二维码验证成功，可以开始考试',
    [['/testPaper/scanExamineeCode', { data: { paperId: '12', userId: '34' } }]],
  ],
])('%s: %s', async (text, told, requests) => {
  await scan(text)
  expect(sees(told)).toBe(true)
  expect(mockPost.mock.calls).toEqual(requests)
})

test('takes no other code until the user has read what became of this one', async () => {
  await scan('U,12,34,李娜')
  await scan('U,12,35,王芳')
  expect(mockPost).toHaveBeenCalledTimes(1)
  await press('继续扫码')
  mockPost.mockRejectedValueOnce({ msg: '考生不在名单中' })
  await scan('U,12,35,王芳')
  expect(sees('考生不在名单中')).toBe(true)
})

test('after a lapsed login the code in view asks again, but not at once', async () => {
  mockPost.mockRejectedValueOnce(lapsedLogin())
  await scan('A,12,xyz')
  await scan('A,12,xyz')
  expect(mockPost).toHaveBeenCalledTimes(1)
  await wait(3000)
  await scan('A,12,xyz')
  await press('开始考试')
  expect(rootNavigation.getCurrentRoute()).toMatchObject({
    name: 'Exam',
    params: { screen: 'ExamDetail', params: { id: '12' } },
  })
})

test('reads one picture at a time, and says why it could not', async () => {
  let fail = (_: Error) => {}
  jest.mocked(readCode).mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
  const choose = async () => {
    fireEvent.press(screen.getByLabelText('从相册选择'))
    await wait()
  }
  await choose()
  await choose()
  expect(sees('正在识别其他二维码，请稍后再试')).toBe(true)
  await act(async () => fail(new Error('图片中没有二维码')))
  await wait()
  expect(sees('识别失败，图片中没有二维码')).toBe(true)

  jest.mocked(readCode).mockResolvedValueOnce('A,12,xyz')
  await choose()
  expect(sees('扫码成功，祝你考试顺利！')).toBe(true)
})
