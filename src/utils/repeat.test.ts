import { type Repetition, repeat } from './repeat'

/** The seconds at which a phone sends requests within five minutes, if each response takes a second. */
async function requestTimes(random: number, options: Repetition) {
  jest.useFakeTimers({ now: 0 })
  jest.spyOn(Math, 'random').mockReturnValue(random)
  const moments: number[] = []
  const stop = repeat(async () => {
    moments.push(Date.now() / 1000)
    await new Promise((resolve) => setTimeout(resolve, 1000))
    throw {}
  }, options)
  await jest.advanceTimersByTimeAsync(300_000)
  stop()
  await jest.advanceTimersByTimeAsync(300_000)
  return moments
}

test('requests are sent at random moments, and less often each time', async () => {
  const patient = { firstWithin: 30, longest: 120 }
  expect(await requestTimes(0, patient)).toEqual([1, 32, 93, 154, 215, 276])
  expect(await requestTimes(0.5, patient)).toEqual([15.5, 61.5, 152.5, 243.5])
  expect(await requestTimes(0.5, { ...patient, maxTimes: 1 })).toEqual([15.5])
  expect((await requestTimes(0, {})).slice(0, 6)).toEqual([1, 7, 18, 39, 62.5, 86])
})
