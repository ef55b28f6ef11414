import { act, renderHook } from '@testing-library/react-native'
import { dialogs } from '@/components/Modal/dialog'
import { payOnce } from '@/components/Order/payments'
import type { QuestionBank } from '@/services/exam/types'
import { useBankAccess } from './useBankAccess'

const mockCheck = jest.fn()
jest.mock('@/store', () => ({
  useDispatch: () => () => mockCheck(),
  useSelector: (pick: (all: object) => unknown) => pick({ auth: { token: 'token' } }),
}))
jest.mock('@/hooks/useNavigation', () => ({ useNavigation: () => ({ isFocused: () => true }) }))

const open = jest.fn()
const sell = jest.fn()
const access = (bank: Partial<QuestionBank>) =>
  renderHook(() =>
    useBankAccess({ id: '1', questionTag: '题库', price: 9, ...bank }, { open, sell }),
  ).result
const outcome = () => (open.mock.calls.length ? 'open' : sell.mock.calls.length ? 'sold' : 'closed')

beforeEach(() => {
  jest.clearAllMocks()
  mockCheck.mockResolvedValue({ hasPay: 'N' })
})

test.each<[string, Partial<QuestionBank>, string]>([
  ['costs nothing can be practised', { price: '' }, 'open'],
  ['is free for a time can be practised', { isFree: 'Y' }, 'open'],
  ['the user has bought can be practised', { isPay: 'Y' }, 'open'],
  ['the user has not bought is offered for sale', {}, 'sold'],
])('a bank that %s', async (_, bank, expected) => {
  const { current } = access(bank)
  await act(async () => current.enter())
  expect(outcome()).toBe(expected)
})

test('a bank is offered for sale if the server refuses to say whether the user has bought it', async () => {
  mockCheck.mockRejectedValueOnce({ code: 1, msg: '系统繁忙' })
  const bank = access({})
  await act(async () => bank.current.enter())
  expect(outcome()).toBe('sold')
})

test('a bank is not offered for sale if the server does not respond, or while its payment is being confirmed', async () => {
  mockCheck.mockRejectedValueOnce({ msg: '网络有误' })
  const bank = access({ id: '2' })
  await act(async () => bank.current.enter())
  expect(outcome()).toBe('closed')

  await payOnce({ type: 'QUESTION', id: '2' }, async () => true)
  await act(async () => bank.current.enter())
  expect(outcome()).toBe('closed')
  mockCheck.mockResolvedValue({ hasPay: 'Y' })
  await act(async () => bank.current.enter())
  expect(outcome()).toBe('open')
})

test('a user who has just bought a membership is asked before she buys a bank', async () => {
  const ask = jest.spyOn(dialogs, 'ask').mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  await payOnce({ type: 'VIP', id: 'YEAR' }, async () => true)
  const bank = access({ id: '3' })
  for (const expected of ['closed', 'sold']) {
    await act(async () => bank.current.enter())
    expect(outcome()).toBe(expected)
  }
  expect(ask).toHaveBeenCalledTimes(2)
})
