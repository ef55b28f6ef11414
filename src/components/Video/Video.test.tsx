import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { clock } from './clock'
import { Video, type VideoHandle } from './index'

const mockVideo = {
  listeners: new Set<{ name: string; hear: (payload: object) => void }>(),
  currentTime: 0,
  duration: 300,
  playing: false,
  status: 'readyToPlay',
  play: jest.fn(),
  pause: jest.fn(),
  replaceAsync: jest.fn(async () => {}),
  addListener(name: string, hear: (payload: object) => void) {
    const listener = { name, hear }
    mockVideo.listeners.add(listener)
    return { remove: () => mockVideo.listeners.delete(listener) }
  },
}
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockVideo, VideoView: () => null }))

// The guard has tests of its own.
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
  takeWholeScreen: () => mockGiveBack,
}))

const tell = (name: string, payload = {}) =>
  act(async () => {
    for (const listener of mockVideo.listeners) {
      if (listener.name === name) listener.hear(payload)
    }
  })
const load = () => tell('statusChange', { status: 'readyToPlay' })
const fail = () => tell('statusChange', { status: 'error' })
const playTo = (currentTime: number) => tell('timeUpdate', { currentTime })
const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time))
/** The last thing that the video was told. */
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

test('goes on where it failed when the user tries again', async () => {
  const onError = jest.fn()
  render(<Video source={source} onError={onError} />)
  await load()
  await playTo(42)
  await fail()
  expect(isPlaying()).toBe(false)
  expect(screen.queryByLabelText('播放进度')).toBeNull()

  fireEvent.press(screen.getByLabelText('重试'))
  await playTo(0)
  await load()
  expect(mockVideo.replaceAsync).toHaveBeenCalledTimes(2)
  expect(mockVideo.currentTime).toBe(42)
  expect(isPlaying()).toBe(true)
  expect(onError).toHaveBeenCalledTimes(1)
  expect(screen.getByLabelText('播放进度')).toBeTruthy()
})

test('stops without a network, and waits for the user when it is back', async () => {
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

describe('a live stream that breaks off', () => {
  const onLost = jest.fn()
  const watch = async () => {
    const view = render(<Video live source={source} onLost={onLost} />)
    await load()
    await playTo(42)
    return (isOffline: boolean) => {
      mockIsOffline = isOffline
      view.rerender(<Video live source={source} />)
    }
  }
  const opened = () => mockVideo.replaceAsync.mock.calls.length - 1

  test('comes back by itself, for each viewer at a moment of her own', async () => {
    const loseNetwork = await watch()
    loseNetwork(true)
    await wait(4000)
    expect(isPlaying()).toBe(true)
    expect(opened()).toBe(0)

    const moment = jest.spyOn(Math, 'random').mockReturnValue(0.5)
    loseNetwork(false)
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

  test('is opened ever more seldom, until a press is needed', async () => {
    const moment = jest.spyOn(Math, 'random').mockReturnValue(0.99)
    await watch()
    await fail()
    const tries: number[] = []
    for (let second = 1; second <= 120; second += 1) {
      const before = opened()
      await wait(1000)
      if (opened() === before) continue
      tries.push(second)
      await fail()
    }
    expect(tries).toEqual([4, 12, 28, 48, 68, 88, 108])
    // The last try ends only now.
    await fail()
    expect(screen.queryByLabelText('加载中')).toBeNull()
    expect(onLost).toHaveBeenCalledWith(true)
    fireEvent.press(screen.getByLabelText('重试'))
    await load()
    expect(isPlaying()).toBe(true)
    moment.mockRestore()
  })

  test('is looked for every other minute when there was nothing to open', async () => {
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
    'is given up when it only plays its end again (%s)',
    async (status) => {
      await watch()
      await tell('statusChange', { status })
      for (let second = 0; second < 900; second += 1) {
        const before = opened()
        await wait(1000)
        if (opened() === before) continue
        await load()
        await wait(24_000)
        await tell('statusChange', { status })
      }
      expect(screen.getByLabelText('重试')).toBeTruthy()
      expect(onLost).toHaveBeenLastCalledWith(true)
      expect(opened()).toBeLessThan(10)
    },
  )
})

test('rests at its end for a moment, and begins again when it is started', async () => {
  const onEnd = jest.fn()
  render(<Video source={source} onEnd={onEnd} />)
  await load()
  mockVideo.currentTime = 299.8
  await tell('playToEnd')
  expect(onEnd).toHaveBeenCalled()
  expect(isPlaying()).toBe(false)
  expect(screen.getAllByText('05:00')).toHaveLength(2)
  await wait(500)
  expect(mockVideo.currentTime).toBe(0)
  expect(screen.getByText('00:00')).toBeTruthy()
})

test('keeps a place that the page asks for before the video has loaded', async () => {
  const player = createRef<VideoHandle>()
  const { rerender } = render(<Video ref={player} source={source} startAt={60} />)
  await load()
  expect(mockVideo.currentTime).toBe(60)

  rerender(<Video ref={player} source={{ uri: 'https://pelura.example/next.mp4' }} />)
  act(() => player.current?.seek(120))
  await playTo(0)
  await load()
  expect(mockVideo.currentTime).toBe(120)
})

test('loads again when the app comes back from the background', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener')
  render(<Video source={source} />)
  const change = (...states: AppStateStatus[]) =>
    act(async () => {
      for (const state of states) for (const [, hear] of listen.mock.calls) hear(state)
    })
  await load()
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
  ['says so when an alarm has stopped it', {}, 'active', '播放'],
  ['goes on after a gap in the data', { status: 'loading' }, 'active', '暂停'],
  ['goes on after a jump', { playing: true }, 'active', '暂停'],
  ['goes on when the app comes back', {}, 'background', '暂停'],
])('%s', async (_, soon, currentState, button) => {
  Object.assign(AppState, { currentState })
  render(<Video source={source} />)
  await load()
  await tell('playingChange', { isPlaying: false })
  Object.assign(mockVideo, soon)
  await wait(1000)
  expect(screen.queryAllByLabelText(button)).not.toEqual([])
  expect(isPlaying()).toBe(button === '暂停')
})

test('another video begins as a new player would', async () => {
  const { rerender } = render(<Video source={source} playing={false} />)
  await load()
  const [play] = screen.getAllByLabelText('播放')
  if (play) fireEvent.press(play)
  await playTo(42)
  expect(isPlaying()).toBe(true)
  rerender(<Video source={{ ...source }} playing={false} />)
  expect(mockVideo.replaceAsync).toHaveBeenCalledTimes(1)

  rerender(<Video source={{ uri: 'https://pelura.example/next.mp4' }} playing={false} />)
  await load()
  expect(isPlaying()).toBe(false)
  expect(mockVideo.currentTime).toBe(0)
})

test('gives the screen back however full screen ends', () => {
  const onExit = jest.fn()
  const { rerender, unmount } = render(
    <Video source={source} fullScreen onExitFullScreen={onExit} />,
  )
  act(() => mockBackHandlers.at(-1)?.())
  expect(onExit).toHaveBeenCalledTimes(1)
  rerender(<Video source={source} onExitFullScreen={onExit} />)
  expect(mockGiveBack).toHaveBeenCalledTimes(1)
  expect(mockBackHandlers).toEqual([])

  rerender(<Video source={source} fullScreen onExitFullScreen={onExit} />)
  unmount()
  expect(mockGiveBack).toHaveBeenCalledTimes(2)
})

test.each([
  [125, '02:05'],
  [3725, '62:05'],
  [59.6, '01:00'],
])('writes %d seconds as %s', (seconds, text) => expect(clock(seconds)).toBe(text))
