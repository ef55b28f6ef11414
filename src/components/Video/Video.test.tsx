/*
 * Runs Video as a user sees it, with the native player, the network, the back button and full
 * screen replaced by mocks. A test sends player events through emit, lets fake time pass with
 * wait, and then checks the labels on the screen and the calls on mockVideo. The mocks live as
 * long as the module, so beforeEach has to reset the plain fields as well as the recorded calls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { formatTime } from './formatTime'
import { Video, type VideoHandle } from './index'

/**
 * Jest moves jest.mock above the imports, and its factories may only use outer variables whose
 * names begin with "mock". They read these inside functions, so the values exist by the time they
 * are needed.
 */
const mockVideo = {
  listeners: new Set<{ name: string; callback: (payload: object) => void }>(),
  currentTime: 0,
  duration: 300,
  playing: false,
  status: 'readyToPlay',
  play: jest.fn(),
  pause: jest.fn(),
  replaceAsync: jest.fn(async () => {}),
  addListener(name: string, callback: (payload: object) => void) {
    const listener = { name, callback }
    mockVideo.listeners.add(listener)
    return { remove: () => mockVideo.listeners.delete(listener) }
  },
}
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockVideo, VideoView: () => null }))

// `ForceWatch` has its own tests.
jest.mock('./ForceWatch', () => ({ ForceWatch: () => null }))

let mockIsOffline = false
jest.mock('@/platform/network', () => ({ useIsOffline: () => mockIsOffline }))

const mockBackHandlers: (() => void)[] = []
jest.mock('@/platform/backPress', () => ({
  onBackPress(handler: () => void) {
    mockBackHandlers.push(handler)
    return () => mockBackHandlers.pop()
  },
}))

const mockGiveBack = jest.fn()
jest.mock('@/platform/fullScreen', () => ({
  doesScreenTurn: true,
  // Returns the same function each time, so the calls of mockGiveBack count how often the screen
  // was restored.
  takeWholeScreen: () => mockGiveBack,
}))

/**
 * Only informs the listeners: the fields of mockVideo stay as they are, and a test that needs both
 * sets them itself.
 */
const emit = (name: string, payload = {}) =>
  act(async () => {
    for (const listener of mockVideo.listeners) {
      if (listener.name === name) listener.callback(payload)
    }
  })
const load = () => emit('statusChange', { status: 'readyToPlay' })
const fail = () => emit('statusChange', { status: 'error' })
/**
 * This doesn't change mockVideo.currentTime, so if that reads 42 after a reload, the player must
 * have sought to it.
 */
const playTo = (currentTime: number) => emit('timeUpdate', { currentTime })
/**
 * The async version also lets promises settle between timers, such as the one from replaceAsync.
 */
const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time))
/** Whether `play` was called after the last `pause`. */
const isPlaying = () =>
  (mockVideo.play.mock.invocationCallOrder.at(-1) ?? 0) >
  (mockVideo.pause.mock.invocationCallOrder.at(-1) ?? 0)

const source = { uri: 'https://pelura.example/lesson.mp4' }

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  mockIsOffline = false
  Object.assign(mockVideo, { currentTime: 0, playing: false, status: 'readyToPlay' })
})

test('a video that has failed continues at the same position when the user tries again', async () => {
  const onError = jest.fn()
  render(<Video source={source} onError={onError} />)
  await load()
  await playTo(42)
  await fail()
  expect(isPlaying()).toBe(false)
  expect(screen.queryByLabelText('播放进度')).toBeNull()

  fireEvent.press(screen.getByLabelText('重试'))
  // A report of 0 before the reloaded video is ready must not replace the remembered 42.
  await playTo(0)
  await load()
  expect(mockVideo.replaceAsync).toHaveBeenCalledTimes(2)
  expect(mockVideo.currentTime).toBe(42)
  expect(isPlaying()).toBe(true)
  expect(onError).toHaveBeenCalledTimes(1)
  expect(screen.getByLabelText('播放进度')).toBeTruthy()
})

test('a video stops without a network, and only continues when the user tries again', async () => {
  const { rerender } = render(<Video source={source} />)
  await load()
  mockIsOffline = true
  rerender(<Video source={source} />)
  expect(isPlaying()).toBe(false)
  expect(screen.getByText('网络异常，请检查网络设置后重试')).toBeTruthy()
  expect(screen.queryByLabelText('重试')).toBeNull()

  mockIsOffline = false
  rerender(<Video source={source} />)
  expect(screen.getByLabelText('重试')).toBeTruthy()
  expect(mockVideo.replaceAsync).toHaveBeenCalledTimes(1)
})

describe('an interrupted live stream', () => {
  const onLost = jest.fn()
  // The mocked duration is a finite 300 seconds, so it is the live property that makes this a live
  // stream. Returns a function that switches the network off or on and renders again, as the
  // mocked hook doesn't trigger a render by itself.
  const watch = async () => {
    const video = () => <Video live source={source} onLost={onLost} />
    const view = render(video())
    await load()
    await playTo(42)
    return (isOffline: boolean) => {
      mockIsOffline = isOffline
      view.rerender(video())
    }
  }
  // The first call of replaceAsync is the load on mounting, not a new attempt.
  const opened = () => mockVideo.replaceAsync.mock.calls.length - 1

  test('is opened again by itself after a random delay', async () => {
    const setOffline = await watch()
    setOffline(true)
    await wait(4000)
    expect(isPlaying()).toBe(true)
    expect(opened()).toBe(0)

    // Fixes the random delay: with 0.5, the attempt comes after 1.9 seconds, but no later than 2.
    const moment = jest.spyOn(Math, 'random').mockReturnValue(0.5)
    setOffline(false)
    await wait(1900)
    expect(opened()).toBe(0)
    await wait(100)
    expect(opened()).toBe(1)
    await load()
    await wait(60_000)
    expect(opened()).toBe(1)
    expect(isPlaying()).toBe(true)
    expect(onLost).not.toHaveBeenCalledWith(true)
    moment.mockRestore()
  })

  test('is opened again at growing intervals, until the user has to press "重试"', async () => {
    const moment = jest.spyOn(Math, 'random').mockReturnValue(0.99)
    await watch()
    await fail()
    const tries: number[] = []
    // Goes forward in whole seconds and lets each attempt fail at once, so tries holds the seconds
    // in which the stream was opened.
    for (let second = 1; second <= 120; second += 1) {
      const before = opened()
      await wait(1000)
      if (opened() === before) continue
      tries.push(second)
      await fail()
    }
    // After the first 4 seconds, the gaps are 8 and 16, and then 20 each time. Another 20 would
    // lead to 128, beyond the two minutes by which the player has given up.
    expect(tries).toEqual([4, 12, 28, 48, 68, 88, 108])
    // A failure that arrives after the player has given up must not show the spinner again.
    await fail()
    expect(screen.queryByLabelText('加载中')).toBeNull()
    expect(onLost).toHaveBeenCalledWith(true)
    fireEvent.press(screen.getByLabelText('重试'))
    await load()
    expect(isPlaying()).toBe(true)
    moment.mockRestore()
  })

  test('is opened again within two minutes, even if the user does not press "重试"', async () => {
    await watch()
    await fail()
    for (let second = 0; second < 120; second += 1) {
      await fail()
      await wait(1000)
    }
    const before = opened()
    expect(screen.getByLabelText('重试')).toBeTruthy()
    await wait(120_000)
    expect(opened()).toBe(before + 1)
    await load()
    expect(isPlaying()).toBe(true)
    expect(screen.queryByLabelText('重试')).toBeNull()
  })

  test.each(['loading', 'error'])(
    'is given up if it stops again soon after each attempt (%s)',
    async (status) => {
      await watch()
      await emit('statusChange', { status })
      // A step without an attempt takes a second. After an attempt, the stream loads, plays for 24
      // seconds and stops again, so such a step takes 25.
      for (let second = 0; second < 900; second += 1) {
        const before = opened()
        await wait(1000)
        if (opened() === before) continue
        await load()
        await wait(24_000)
        await emit('statusChange', { status })
      }
      expect(screen.getByLabelText('重试')).toBeTruthy()
      expect(onLost).toHaveBeenLastCalledWith(true)
      expect(opened()).toBeLessThan(10)
    },
  )
})

test('a finished video shows its end for a moment, and then returns to the beginning', async () => {
  const onEnd = jest.fn()
  render(<Video source={source} onEnd={onEnd} />)
  await load()
  mockVideo.currentTime = 299.8
  await emit('playToEnd')
  expect(onEnd).toHaveBeenCalled()
  expect(isPlaying()).toBe(false)
  // Position and duration read the same, because the end sets the position to the full 300
  // seconds.
  expect(screen.getAllByText('05:00')).toHaveLength(2)
  await wait(500)
  expect(mockVideo.currentTime).toBe(0)
  expect(screen.getByText('00:00')).toBeTruthy()
})

test('the page can set the start position before the video has loaded', async () => {
  const player = createRef<VideoHandle>()
  const { rerender } = render(<Video ref={player} source={source} startAt={60} />)
  await load()
  expect(mockVideo.currentTime).toBe(60)

  rerender(<Video ref={player} source={{ uri: 'https://pelura.example/next.mp4' }} />)
  // The new video isn't loaded yet, so this only stores 120; the seek follows on loading.
  act(() => player.current?.seek(120))
  await playTo(0)
  await load()
  expect(mockVideo.currentTime).toBe(120)
})

test('a video is loaded again when the app returns from the background', async () => {
  // Has to be in place before the render, so that it records the callbacks that the player
  // registers.
  const listen = jest.spyOn(AppState, 'addEventListener')
  render(<Video source={source} />)
  const change = (...states: AppStateStatus[]) =>
    act(async () => {
      for (const state of states) for (const [, callback] of listen.mock.calls) callback(state)
    })
  await load()
  // Nothing has been played yet: at position 0, a return doesn't load the video again.
  await change('inactive', 'background', 'inactive', 'active')
  expect(mockVideo.replaceAsync).toHaveBeenCalledTimes(1)
  await playTo(42)
  await change('inactive', 'active')
  expect(mockVideo.replaceAsync).toHaveBeenCalledTimes(1)
  await change('background', 'active')
  expect(mockVideo.replaceAsync).toHaveBeenCalledTimes(2)
  await load()
  expect(mockVideo.currentTime).toBe(42)
})

test.each([
  ['shows the play button after an alarm has stopped it', {}, 'active', '播放'],
  ['continues after a gap in the data', { status: 'loading' }, 'active', '暂停'],
  ['continues after a seek', { playing: true }, 'active', '暂停'],
  ['continues when the app returns', {}, 'background', '暂停'],
])('a video %s', async (_, laterState, currentState, button) => {
  Object.assign(AppState, { currentState })
  render(<Video source={source} />)
  await load()
  await emit('playingChange', { isPlaying: false })
  Object.assign(mockVideo, laterState)
  await wait(1000)
  expect(screen.queryAllByLabelText(button)).not.toEqual([])
  expect(isPlaying()).toBe(button === '暂停')
})

test('a new address resets the player', async () => {
  const { rerender } = render(<Video source={source} playing={false} />)
  await load()
  const [play] = screen.getAllByLabelText('播放')
  if (play) fireEvent.press(play)
  await playTo(42)
  expect(isPlaying()).toBe(true)
  // A new object with the same address is no new video, as usePlayer compares the uri.
  rerender(<Video source={{ ...source }} playing={false} />)
  expect(mockVideo.replaceAsync).toHaveBeenCalledTimes(1)

  rerender(<Video source={{ uri: 'https://pelura.example/next.mp4' }} playing={false} />)
  await load()
  expect(isPlaying()).toBe(false)
  expect(mockVideo.currentTime).toBe(0)
})

test('the screen is restored when full screen ends, and when the player is unmounted', () => {
  const onExit = jest.fn()
  const { rerender, unmount } = render(
    <Video source={source} fullScreen onExitFullScreen={onExit} />,
  )
  // Only asks the parent to leave: full screen lasts until the fullScreen property is gone.
  act(() => mockBackHandlers.at(-1)?.())
  expect(onExit).toHaveBeenCalledTimes(1)
  rerender(<Video source={source} onExitFullScreen={onExit} />)
  expect(mockGiveBack).toHaveBeenCalledTimes(1)
  expect(mockBackHandlers).toEqual([])

  rerender(<Video source={source} fullScreen onExitFullScreen={onExit} />)
  unmount()
  expect(mockGiveBack).toHaveBeenCalledTimes(2)
})

// 3725 seconds are 62 minutes and 5 seconds, without an hour. 59.6 is rounded to 60 before it is
// split into minutes and seconds; rounding afterwards would give 00:60.
test.each([
  [125, '02:05'],
  [3725, '62:05'],
  [59.6, '01:00'],
])('writes %d seconds as %s', (seconds, text) => expect(formatTime(seconds)).toBe(text))
