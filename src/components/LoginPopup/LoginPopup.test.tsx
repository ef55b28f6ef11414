/*
 * Opens the popup inside a real `PanelHost` and leaves it in each of the two `ways`. Each run goes
 * through three cases in order: no login needed, a login needed with a page behind, and a login
 * needed without one. The mocks keep their calls from case to case, so the expected counts build
 * on each other.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { startOver } from '@/routes/rootNavigation'
import { PanelHost } from '../Modal/PanelHost'
import { loginPopup } from '.'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockBack: { press?: () => void } = {}
jest.mock('@/platform/backPress', () => ({
  onBackPress(handler: () => void) {
    mockBack.press = handler
    return () => {}
  },
}))
jest.mock('@/routes/rootNavigation', () => ({ startOver: jest.fn() }))
jest.mock('../LoginForm', () => ({ __esModule: true, default: () => null }))

const goBack = jest.fn()
const { showLoginPopup, closeLoginPopup } = loginPopup

const ways = {
  'the close button': () => fireEvent.press(screen.getByLabelText('关闭')),
  "the system's back button": () => mockBack.press?.(),
}

test.each(Object.entries(ways))('%s also leaves a screen that needs a login', async (_, leave) => {
  jest.useFakeTimers()
  render(<PanelHost />)
  const open = (hasPageBehind: boolean, needLogin: boolean) =>
    act(async () =>
      showLoginPopup({
        navigation: { canGoBack: () => hasPageBehind, goBack },
        needLogin,
        onClose: closeLoginPopup,
      }),
    )
  const close = async () => {
    await act(async () => leave())
    await act(async () => jest.advanceTimersByTimeAsync(500))
    expect(screen.queryByLabelText('关闭')).toBeNull()
  }

  await open(true, false)
  await close()
  expect(goBack).not.toHaveBeenCalled()
  await open(true, true)
  await close()
  expect(goBack).toHaveBeenCalledTimes(1)
  await open(false, true)
  await close()
  expect(jest.mocked(startOver).mock.calls).toEqual([['Home']])
  // Otherwise the second way would start with the calls of the first.
  jest.clearAllMocks()
})
