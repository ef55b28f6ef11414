import AsyncStorage from '@react-native-async-storage/async-storage'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { expiredLogin } from '@/api/failure'
import { PanelHost } from '@/components/Modal/PanelHost'
import { closePanels } from '@/components/Modal/panels'
import { ToastHost } from '@/components/Toast/ToastHost'
import type { Dispatch, RequestAction, Thunk } from '@/services/request'
import { ExamDetail } from '.'

jest.mock('@/components/Video', () => ({ Video: () => null }))
jest.mock('@/platform/flagSecure', () => ({ useFlagSecure() {} }))
jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: async () => {},
  deactivateKeepAwake: async () => {},
}))

/** The responses of the server, by the paths of the requests. */
const mockAnswers: { [path: string]: () => unknown } = {}
const mockSent: { path: string; data?: Record<string, unknown> }[] = []
jest.mock('@/store', () => {
  const ask = async (path: string, options?: { data?: Record<string, unknown> }) => {
    mockSent.push({ path, data: options?.data })
    return mockAnswers[path]?.()
  }
  const dispatch = (action: RequestAction<unknown> | Thunk<unknown>): unknown =>
    typeof action === 'function'
      ? action(dispatch as Dispatch, () => state as never)
      : action.promise({ get: ask, post: ask } as never, {} as never)
  const state = { auth: { token: 'token', userInfo: {} } }
  return {
    useDispatch: () => dispatch,
    useSelector: (pick: (all: object) => unknown) => pick(state),
  }
})

const sent = (path: string) => mockSent.filter((one) => one.path === path)
const SAVE = '/exam/submitQuestionAnswer'
const HAND_IN = '/paperUser/add'
const TIME = '/testPaper/getTestMsg/7'
const UNDONE = '/paperUser/getUndoneTest'
const LAST_RESULT = '/paperUser/getUserPaperAnswerDetail/r'
const LEFT = 15_000

let change: (state: AppStateStatus) => void
const wait = (time = 1000) => act(async () => jest.advanceTimersByTimeAsync(time))
const sees = (text: string | RegExp) => screen.queryByText(text) !== null
async function press(text: string) {
  fireEvent.press(screen.getAllByText(text).at(-1) as never)
  await wait()
}
async function leaveApp() {
  await act(async () => change('background'))
  await act(async () => change('active'))
  await wait(100)
}

const Tabs = createBottomTabNavigator()
const Empty = () => null

async function open(paper: object, type = 'REAL') {
  const questions = [{ id: 'q', questionType: '31', questionName: '输血前双人核对。' }]
  mockAnswers['/testPaper/getTestPaperInfo/7'] = () => ({
    paperName: '三基考核',
    questionTimes: 60,
    showScore: 'N',
    questions,
    ...paper,
  })
  mockAnswers[TIME] = () => ({ remainingTime: LEFT, leafTestCount: 0 })
  mockAnswers[HAND_IN] = () => ({ id: 'r' })
  render(
    <>
      <NavigationContainer>
        <Tabs.Navigator>
          <Tabs.Screen
            name="ExamDetail"
            component={ExamDetail as never}
            initialParams={{ id: '7', type }}
          />
          <Tabs.Screen name="RealExam" component={Empty} />
        </Tabs.Navigator>
      </NavigationContainer>
      <PanelHost />
      <ToastHost />
    </>,
  )
  await wait()
}

beforeEach(async () => {
  await AsyncStorage.clear()
  jest.useFakeTimers()
  closePanels()
  jest.spyOn(Math, 'random').mockReturnValue(0)
  mockSent.length = 0
  for (const path of Object.keys(mockAnswers)) delete mockAnswers[path]
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    const earlier = change
    change = (state) => {
      earlier?.(state)
      listener(state)
    }
    return { remove() {} } as never
  })
  change = () => {}
})

test('a user who leaves the app is warned, and has to hand in once she has left it too often', async () => {
  await open({ allowLeaf: 'N', allowLeafCount: 2 })
  // An incoming call covers the app.
  await act(async () => change('inactive'))
  await act(async () => change('active'))
  expect(sent(SAVE)).toEqual([])

  await leaveApp()
  expect(sees('您已切屏：1次，切屏次数过多会判为作弊')).toBe(true)
  await leaveApp()
  expect(sent(SAVE).map(({ data }) => data?.hasLeafCount)).toEqual([1, 2])

  await press('立即交卷')
  await leaveApp()
  await wait()
  expect(sent(SAVE)).toHaveLength(2)
  expect(sees(/您的切屏次数（3次）已达上限/)).toBe(true)
  await leaveApp()
  expect(sees(/您的切屏次数（4次）已达上限/)).toBe(true)
  await press('立即交卷')
  expect(sent(HAND_IN)).toHaveLength(1)
  expect(sees('交卷成功')).toBe(true)
})

test('a paper is handed in when its time is up, and sent again until the server has it', async () => {
  await open({})
  await press('对')
  mockAnswers[TIME] = () => ({ remainingTime: 0 })
  mockAnswers[HAND_IN] = () => {
    throw { msg: '服务器错误' }
  }
  await wait(LEFT)
  expect(sees(/考试已结束，试卷还没有提交：服务器错误/)).toBe(true)
  // The server had received the first attempt.
  mockAnswers[HAND_IN] = () => {
    throw { code: 1, msg: '请勿重复提交' }
  }
  await wait(10_000)
  expect(sees('交卷成功')).toBe(true)
  const times = sent(HAND_IN).length
  await wait(LEFT)
  expect(sent(HAND_IN)).toHaveLength(times)
  expect(JSON.parse(String(sent(HAND_IN)[0]?.data?.answers))).toEqual([
    { questionId: 'q', answer: '对' },
  ])
})

const refuse = (failure: object) => () => {
  throw failure
}
const gives = (answer: string) => () => ({ newAnswers: [{ id: 'q', answer }] })

test.each([
  ['the server returns it as unfinished', 'REAL', { [UNDONE]: () => ({ paperId: 7 }) }, false],
  ['the server does not respond', 'REAL', { [UNDONE]: refuse({ msg: '网络有误' }) }, false],
  ['the server returns no unfinished paper', 'REAL', {}, true],
  ['the last result has other answers', 'MOCK', { [LAST_RESULT]: gives('错') }, false],
  ['the last result has the same answers', 'MOCK', { [LAST_RESULT]: gives('对') }, true],
])('a refused paper is kept unless the server has it: %s', async (_, type, answers, hasArrived) => {
  mockAnswers['/paperUser/list'] = () => ({ list: [{ id: 'r' }] })
  await open({}, type)
  Object.assign(mockAnswers, answers)
  await press('对')
  for (const failure of [{ msg: '服务器错误' }, { code: 1, msg: '系统繁忙，请稍后再试' }]) {
    mockAnswers[HAND_IN] = refuse(failure)
    await press('立即交卷')
    await press('立即交卷')
  }
  expect(sees('交卷成功')).toBe(hasArrived)
  screen.unmount()
  closePanels()
  delete mockAnswers[UNDONE]
  await open({}, type)
  await press('立即交卷')
  expect(sees(/还有1题未做完/)).toBe(hasArrived)
})

test('a mock paper that is opened while it is still being sent begins again without answers', async () => {
  await open({}, 'MOCK')
  await press('对')
  let arrive = () => {}
  mockAnswers[HAND_IN] = () =>
    new Promise<void>((resolve) => {
      arrive = resolve
    })
  await press('立即交卷')
  await press('立即交卷')
  screen.unmount()
  await open({}, 'MOCK')
  expect(sees(/输血前双人核对/)).toBe(false)
  arrive()
  await wait()
  mockAnswers[TIME] = () => ({ remainingTime: 0 })
  await wait(LEFT)
  await wait()
  expect(sent(HAND_IN).map(({ data }) => JSON.parse(String(data?.answers))[0].answer)).toEqual([
    '对',
    '',
  ])
})

test('a paper is handed in even if the server returns no result', async () => {
  await open({})
  mockAnswers[HAND_IN] = () => undefined
  await press('立即交卷')
  await press('立即交卷')
  expect(sees('交卷成功')).toBe(true)
})

test.each(['MOCK', 'MEETING'])(
  'a paper (%s) whose time ran out after the user left it begins again without answers',
  async (type) => {
    await open({}, type)
    await press('对')
    screen.unmount()
    await open({}, type)
    await press('立即交卷')
    expect(sees(/题未做完/)).toBe(false)
    screen.unmount()
    await wait(LEFT)
    await open({}, type)
    await press('立即交卷')
    expect(sees(/还有1题未做完/)).toBe(true)
  },
)

test('a mock paper that is open when its time runs out keeps the answers that could not be sent', async () => {
  await open({}, 'MOCK')
  await press('对')
  mockAnswers[TIME] = () => {
    throw { msg: '网络有误' }
  }
  await wait(LEFT)
  expect(sees(/答案已保存在本机/)).toBe(true)
  screen.unmount()
  await open({}, 'MOCK')
  await press('立即交卷')
  expect(sees(/^确定交卷/)).toBe(true)
})

test('a paper goes on if the server grants more time', async () => {
  await open({}, 'MOCK')
  mockAnswers[TIME] = () => {
    throw { msg: '网络有误' }
  }
  await wait(LEFT)
  expect(sees(/考试已结束/)).toBe(true)
  mockAnswers[TIME] = () => ({ remainingTime: LEFT })
  await wait(10_000)
  expect(sees(/考试已结束/)).toBe(false)
  expect(sees(/输血前双人核对/)).toBe(true)
  expect(sent(HAND_IN)).toEqual([])
})

test.each([
  ['the login has expired', async () => Promise.reject(expiredLogin())],
  ['the server does not respond', () => new Promise(() => {})],
])('a paper ends on time even if %s', async (_, answer) => {
  await open({})
  mockAnswers[TIME] = answer
  await leaveApp()
  expect(sees(/输血前双人核对/)).toBe(true)
  await wait(LEFT)
  expect(sees(/考试已结束，试卷还没有提交/)).toBe(true)
})
