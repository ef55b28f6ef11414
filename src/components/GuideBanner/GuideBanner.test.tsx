import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { getActiveList } from '@/services/activity'
import { store } from '@/store'
import { GuideBanner } from '.'

const mockNavigate = jest.fn()
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }))

test('the campaign takes the place of the membership while the screen is open', async () => {
  render(
    <Provider store={store}>
      <GuideBanner />
    </Provider>,
  )
  fireEvent.press(screen.getByRole('link'))
  expect(mockNavigate).toHaveBeenLastCalledWith('Vip', { screen: 'Pay' })

  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(Response.json({ code: 0, data: [{ id: '5', isShow: 'Y' }] }))
  await act(async () => void (await store.dispatch(getActiveList())))
  fireEvent.press(screen.getByRole('link'))
  expect(mockNavigate).toHaveBeenLastCalledWith('Activity', { screen: 'Home' })
})
