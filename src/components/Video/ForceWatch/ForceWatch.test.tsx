/*
 * Runs `ForceWatch` together with the real panel host and form, against a fake clock, store and
 * server. `watch` sets up a webcast whose last check-in lies a given number of seconds back, with
 * an interval of five minutes, so each test chooses how much time is left. The tests then move the
 * clock and look at the screen, at the requests in `mockSent` and at the calls of `setPaused`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import dayjs from 'dayjs'
import type { Webcast } from '@/services/live/webcasts'
import { PanelHost } from '../../Modal/PanelHost'
import { toast } from '../../Toast/toasts'
import type { Player } from '../usePlayer'
import { ForceWatch } from './index'

/**
 * Jest moves `jest.mock` above the imports, and lets its factories use outer variables only if
 * their names begin with `mock`.
 */
let mockWebcast: Partial<Webcast>
let mockSent: { data: { liveId: string; signName: string } }[]
let mockAnswer: () => Promise<void>

jest.mock('@/services/live/webcasts', () => ({ recordLiveSign: (data: object) => ({ data }) }))
jest.mock('@/services/auth/account', () => ({ findUser: () => 'who' }))
jest.mock('@/store', () => ({
  useSelector: (select: (state: object) => unknown) =>
    select({ live: { liveInfo: { liveInfoModel: mockWebcast } } }),
  // Tells the two requests apart by their mocked values: `findUser` gives the string 'who', and
  // anything else is recorded as a check-in before `mockAnswer` decides how it ends.
  useDispatch: () => async (request: (typeof mockSent)[number] | 'who') => {
    if (request === 'who') return { userName: '林晓雯' }
    mockSent.push(request)
    return mockAnswer()
  },
}))
const mockGoBack = jest.fn()
jest.mock('@/hooks/useNavigation', () => ({ useNavigation: () => ({ goBack: mockGoBack }) }))

/**
 * The async version also lets promises settle between the timers, and `act` applies the state
 * changes that follow.
 */
const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time))
const press = (label: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(label))
  })

function watch(secondsAgo?: number, isPaused = false) {
  // The format drops milliseconds. Nothing is lost, as the fake clock starts on a full second.
  const time = dayjs()
    .subtract(secondsAgo ?? 0, 'second')
    .format('YYYY-MM-DD HH:mm:ss')
  mockWebcast = {
    id: 'w1',
    needSign: 2,
    signInterval: 5,
    lastSignTime: secondsAgo === undefined ? undefined : time,
  }
  // The mock doesn't change `isPaused`, so the tests can only check what was asked of the player.
  const setPaused = jest.fn()
  const player = { isPaused, setPaused, canSeek: false } as Partial<Player> as Player
  render(
    <>
      <ForceWatch
        player={player}
        fullScreen={false}
        areBarsShown={false}
        onExitFullScreen={() => {}}
      />
      <PanelHost />
    </>,
  )
  return { setPaused }
}

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2024-05-06T08:00:00') })
  toasts.mockClear()
  mockSent = []
  mockAnswer = async () => {}
})
afterEach(() => wait(1000))

test('reminds the viewer 15 seconds before a check-in is due, and then stops the video', async () => {
  // 300 - 284 leaves 16 seconds, one too many for the reminder.
  const { setPaused } = watch(284)
  expect(screen.queryByText('签到提醒')).toBeNull()
  await wait(1000)
  expect(screen.getByText('距离签到还有15s')).toBeTruthy()
  // The remaining 0.1 seconds are rounded up to 1, so the check-in isn't due yet.
  await wait(14_900)
  expect(setPaused).not.toHaveBeenCalled()
  await wait(100)
  expect(setPaused).toHaveBeenCalledWith(true)
  expect(screen.getByPlaceholderText('请输入姓名')).toBeTruthy()
  expect(screen.queryByText('签到提醒')).toBeNull()
})

test('a viewer who checks in from the reminder can go on watching', async () => {
  const { setPaused } = watch(290)
  await press('静默签到')
  expect(mockSent).toEqual([{ data: { liveId: 'w1', signName: '林晓雯' } }])
  await wait(20_000)
  expect(setPaused).not.toHaveBeenCalled()
  expect(screen.queryByText('签到提醒')).toBeNull()
})

test('the first check-in is due at once, can be repeated after a failure, and starts the next interval', async () => {
  // Without an earlier check-in, the due time is 0, which is long past.
  const { setPaused } = watch()
  await press('确认签到')
  expect(toasts).toHaveBeenCalledWith('不可提交空内容！')

  // An error without a message, so that the fallback text is shown.
  mockAnswer = async () => {
    throw {}
  }
  fireEvent.changeText(screen.getByPlaceholderText('请输入姓名'), '王护士')
  await press('确认签到')
  expect(toasts).toHaveBeenCalledWith('签到失败！')
  expect(screen.getByDisplayValue('王护士')).toBeTruthy()

  mockAnswer = async () => {}
  await press('确认签到')
  expect(mockSent).toHaveLength(2)
  expect(screen.getByText('签到成功！')).toBeTruthy()
  // First the second for which the success message stays, then time for the panel to go.
  await wait(1000)
  await wait(300)
  expect(screen.queryByText('签到成功！')).toBeNull()
  expect(setPaused).toHaveBeenLastCalledWith(false)

  // 1.3 seconds have passed since the check-in. This makes 298.3, just short of the interval, and
  // the next step makes 300.3.
  await wait(297_000)
  expect(setPaused).toHaveBeenLastCalledWith(false)
  await wait(2000)
  expect(setPaused).toHaveBeenLastCalledWith(true)
})

test('a check-in is also due over a paused video, and a viewer who refuses leaves the page', async () => {
  watch(300, true)
  await press('返回上一页')
  await wait(300)
  expect(mockGoBack).toHaveBeenCalled()
  expect(screen.queryByPlaceholderText('请输入姓名')).toBeNull()
})
