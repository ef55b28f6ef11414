/*
 * Checks that `useFlagSecure` keeps the protection while components that use it overlap, by
 * counting calls to a mocked native module.
 */
import { render } from '@testing-library/react-native'
import { useFlagSecure } from './flagSecure'

const mockBlock = jest.fn(async () => {})
const mockRelease = jest.fn(async () => {})
// Jest moves this above the constants, so the arrow functions put off reading them until a call.
jest.mock('expo-screen-capture/build/ExpoScreenCapture', () => ({
  __esModule: true,
  default: { preventScreenCapture: () => mockBlock(), allowScreenCapture: () => mockRelease() },
}))

function Paper() {
  useFlagSecure()
  return null
}

test('screenshots stay blocked while one exam paper replaces another', () => {
  const { rerender, unmount } = render(<Paper key="first" />)
  rerender(
    <>
      <Paper key="first" />
      <Paper key="second" />
    </>,
  )
  rerender(<Paper key="second" />)
  // Each paper blocked once, and the first one's unmounting released nothing.
  expect([mockBlock, mockRelease].map(({ mock }) => mock.calls.length)).toEqual([2, 0])
  unmount()
  expect(mockRelease).toHaveBeenCalledTimes(1)
})
