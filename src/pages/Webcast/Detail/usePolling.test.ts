/*
 * Runs `usePolling` on fake timers with a fixed random number, and compares the seconds of its
 * requests with the expected ones.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useState } from 'react'
import { usePolling } from './usePolling'

/** The seconds at which a viewer sends requests while she waits for five minutes. */
function requestTimes(random: number, maxRequests?: number) {
  jest.useFakeTimers({ now: 0 })
  jest.spyOn(Math, 'random').mockReturnValue(random)
  const moments: number[] = []
  renderHook(() => {
    const [isLoading, setLoading] = useState(false)
    // A new function on each render would restart the timer in `usePolling`.
    const [reload] = useState(() => () => {
      moments.push(Date.now() / 1000)
      setLoading(true)
      setTimeout(() => setLoading(false))
    })
    usePolling(true, { isLoading, reload }, { firstWithin: 30, maxRequests })
  })
  for (let second = 0; second < 300; second += 1) act(() => jest.advanceTimersByTime(1000))
  return moments.map(Math.round)
}

test('viewers send their requests at random moments, and wait longer each time', () => {
  // `act` applies the updates after a whole second, so waits of 30 and 60 seconds give 0 + 1 + 30
  // = 31 and 31 + 1 + 60 = 92.
  expect(requestTimes(0)).toEqual([0, 31, 92, 153, 214, 275])
  expect(requestTimes(0.5)).toEqual([15, 61, 152, 243])
  expect(requestTimes(0.5, 1)).toEqual([15])
})
