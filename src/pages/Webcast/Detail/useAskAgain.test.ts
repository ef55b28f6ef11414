/*
 * Runs `useAskAgain` on a fake clock with a fixed random number, and records when it reloads.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useState } from 'react'
import { useAskAgain } from './useAskAgain'

/** When a viewer who waits for five minutes asks the server, in seconds. */
function momentsOf(luck: number, times?: number) {
  jest.useFakeTimers({ now: 0 })
  jest.spyOn(Math, 'random').mockReturnValue(luck)
  const moments: number[] = []
  renderHook(() => {
    const [isLoading, setLoading] = useState(false)
    // Created once, since a new `reload` at each render would restart the timer.
    const [reload] = useState(() => () => {
      moments.push(Date.now() / 1000)
      setLoading(true)
      setTimeout(() => setLoading(false))
    })
    useAskAgain(true, { isLoading, reload }, { within: 30, times })
  })
  for (let second = 0; second < 300; second += 1) act(() => jest.advanceTimersByTime(1000))
  return moments.map(Math.round)
}

// With 0.5 the waits are 15, 45 and then 90 seconds. Each later wait begins one step after the
// request: 16 + 45 = 61, 62 + 90 = 152.
test('each viewer asks at a moment of her own, ever more seldom', () => {
  expect(momentsOf(0)).toEqual([0, 31, 92, 153, 214, 275])
  expect(momentsOf(0.5)).toEqual([15, 61, 152, 243])
  expect(momentsOf(0.5, 1)).toEqual([15])
})
