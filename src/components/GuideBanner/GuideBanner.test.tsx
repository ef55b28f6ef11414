/*
 * Checks that the banner's text and target follow the campaign in the store, before and after the
 * server's answer.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect as mockEffect } from 'react'
import { Provider } from 'react-redux'
import { store } from '@/store'
import { GuideBanner } from '.'

const mockNavigate = jest.fn()
// Jest moves this call above the imports and lets the factory use outside variables only if their
// names start with `mock`, hence `mockEffect`.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: mockNavigate, getParent() {}, isFocused: () => true }),
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
}))

test('the banner leads to the membership, and to the campaign once the server reports one', async () => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(Response.json({ code: 0, data: [{ id: '5', isShow: 'Y' }] }))
  render(
    <Provider store={store}>
      <GuideBanner />
    </Provider>,
  )
  // The answer hasn't been handled yet, so this is still the membership banner.
  fireEvent.press(screen.getByRole('link'))
  expect(mockNavigate).toHaveBeenLastCalledWith('Vip', { screen: 'Pay' })

  fireEvent.press(await screen.findByText('精品课程限时活动，立即参加'))
  expect(mockNavigate).toHaveBeenLastCalledWith('Activity', { screen: 'Home' })
})
