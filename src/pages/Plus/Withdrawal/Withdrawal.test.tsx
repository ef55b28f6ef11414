import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { PanelHost } from '@/components/Modal/PanelHost'
import { updateNurseInfo } from '@/services/plus/certification'
import { store } from '@/store'
import { useEarned } from '../earnings'
import { Withdrawal } from '.'

const mockSettle = jest.fn()
jest.mock('./useSettle', () => ({ useSettle: () => mockSettle }))
jest.mock('../earnings', () => ({ ...jest.requireActual('../earnings'), useEarned: jest.fn() }))
jest.mock('@/hooks/useRecord', () => ({ useRecord: () => ({}) }))
jest.mock('@/hooks/useNavigation', () => ({
  useNavigation: () => ({ navigate() {}, goBack() {} }),
}))

const page = (
  <Provider store={store}>
    <Withdrawal />
    <PanelHost />
  </Provider>
)
const earn = (order?: string, activity?: string) =>
  jest.mocked(useEarned).mockReturnValue({
    earned: { order, activity },
    isLoading: false,
    reload() {},
  })

async function press(label: string) {
  fireEvent.press(screen.getByText(label))
  await act(async () => jest.advanceTimersByTimeAsync(500))
}

test('the nurse withdraws the amount that she has agreed to, even if another one arrives meanwhile', async () => {
  jest.useFakeTimers()
  store.dispatch(updateNurseInfo({ bankCardJson: '{"bankCard":"6225880100001234"}' }))
  earn('120.50')
  const { rerender } = render(page)
  await press('确认提现')
  expect(screen.getByText(/120.50元/)).toBeTruthy()
  earn('120.50', '30.00')
  rerender(page)
  await press('确定')
  expect(mockSettle).toHaveBeenCalledWith({ order: '120.50' })
})
