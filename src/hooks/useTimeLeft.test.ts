import { act, renderHook } from '@testing-library/react-native'
import { useTimeLeft } from './useTimeLeft'

const MINUTE = 60_000

beforeEach(() => {
  jest.useFakeTimers()
})
const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time))

function count(moment?: number, spread?: number) {
  const onEnd = jest.fn()
  const hook = renderHook(({ moment }: { moment?: number }) => useTimeLeft(moment, onEnd, spread), {
    initialProps: { moment },
  })
  return { ...hook, onEnd }
}

test('counts down to a moment that is known late or changes, and calls `onEnd` once for each', async () => {
  const { result, rerender, onEnd } = count()
  expect(result.current).toBe(0)
  await wait(MINUTE)
  rerender({ moment: Date.now() + 2500 })
  expect(result.current).toBe(3)
  await wait(500)
  expect(result.current).toBe(2)
  await wait(1999)
  expect([result.current, onEnd.mock.calls.length]).toEqual([1, 0])
  await wait(MINUTE)
  expect([result.current, onEnd.mock.calls.length]).toEqual([0, 1])

  rerender({ moment: Date.now() + 1000 })
  expect(result.current).toBe(1)
  await wait(MINUTE)
  expect(onEnd).toHaveBeenCalledTimes(2)
})

test('if the phone was asleep when the time ran out, `onEnd` is called when it wakes up', async () => {
  const { result, onEnd } = count(Date.now() + 10 * MINUTE)
  jest.setSystemTime(Date.now() + 30 * MINUTE)
  await wait(1001)
  expect([result.current, onEnd.mock.calls.length]).toEqual([0, 1])
})

test.each([-MINUTE, Number.NaN])('never calls `onEnd` for a past moment: %i', async (distance) => {
  const { result, onEnd } = count(Date.now() + distance)
  await wait(MINUTE)
  expect([result.current, onEnd.mock.calls.length]).toEqual([0, 0])
})

test('delays `onEnd` by a random time, and drops it when the page is closed', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.5)
  const [stays, leaves] = [count(Date.now() + 1000, 30), count(Date.now() + 1000, 30)]
  await wait(15_000)
  expect(stays.onEnd).not.toHaveBeenCalled()
  leaves.unmount()
  await wait(2000)
  expect([stays.onEnd, leaves.onEnd].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
})
