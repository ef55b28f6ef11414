import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { expiredLogin } from '@/api/failure'
import { dialogs } from '@/components/Modal/dialog'
import { PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { readCode } from '@/platform/codeScanner'
import { rootNavigation } from '@/routes/rootNavigation'
import type { ScanSide } from '@/routes/routes'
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
  await act(async () => void mockRead(text))
  await wait()
}
async function press(label: string) {
  fireEvent.press(screen.getByText(label))
  await wait()
}

async function open(side?: ScanSide) {
  render(
    <>
      <NavigationContainer ref={rootNavigation}>
        <Tabs.Navigator>
          <Tabs.Screen name="HomeScan" component={HomeScan} initialParams={{ side }} />
          <Tabs.Screen name="Exam" component={Exam} />
        </Tabs.Navigator>
      </NavigationContainer>
      <PanelHost />
      <ToastHost />
    </>,
  )
  await wait()
}

beforeEach(() => {
  jest.useFakeTimers()
  mockPost.mockReset().mockResolvedValue({ status: 'Y' })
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
])('a user who scans "%s" reads "%s"', async (text, message, requests) => {
  await open()
  await scan(text)
  expect(sees(message)).toBe(true)
  expect(mockPost.mock.calls).toEqual(requests)
})

test('further codes are ignored until the user has closed the result of the first one', async () => {
  await open()
  await scan('U,12,34,李娜')
  await scan('U,12,35,王芳')
  expect(mockPost).toHaveBeenCalledTimes(1)
  await press('继续扫码')
  mockPost.mockRejectedValueOnce({ msg: '考生不在名单中' })
  await scan('U,12,35,王芳')
  expect(sees('考生不在名单中')).toBe(true)
})

test('after an expired login, the code in view is checked again, but only after a pause', async () => {
  await open()
  mockPost.mockRejectedValueOnce(expiredLogin())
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

test('pictures are read one at a time, and the user is told why one could not be read', async () => {
  await open()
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

test.each<[ScanSide, string, string]>([
  ['examiner', 'A,12,xyz', '考官不能扫考官码'],
  ['candidate', 'U,12,34,李娜', '考生不能扫考生码'],
  ['candidate', 'R,12,34,李娜', '考生不能扫考生码'],
])('a code that the %s must not scan sends no request: %s', async (side, text, message) => {
  await open(side)
  await scan(text)
  expect(sees(message)).toBe(true)
  expect(mockPost).not.toHaveBeenCalled()
})

test.each([
  [
    { answerId: '9' },
    '【李娜】二维码验证成功，可以重新考试了',
    ['/paperUser/getUserPaperAnswerInfo', '/paperUser/delete', '/testPaper/scanExamineeCode'],
  ],
  [undefined, '没有找到该考生的答卷', ['/paperUser/getUserPaperAnswerInfo']],
])('a retake is possible only after a first attempt: %j', async (answer, message, paths) => {
  await open('examiner')
  mockPost.mockResolvedValueOnce(answer)
  await scan('R,12,34,李娜')
  expect(mockPost).not.toHaveBeenCalled()
  await press('允许重考')
  expect(sees(message)).toBe(true)
  expect(mockPost.mock.calls.map(([path]) => path)).toEqual(paths)
})
