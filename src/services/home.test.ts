import { askAheadForHome, getHomeContent, getMuneList, home } from './home'
import type { Dispatch } from './request'
import type { State } from './slices'
import { carryOut } from './testing'

test('a menu without entries may come as nothing', async () => {
  const { after } = await carryOut(getMuneList(), { reply: undefined }, home)
  expect(after?.menuList).toEqual([])
})

test('what was asked for ahead serves Home once, and nobody else', () => {
  const auth = { token: '' }
  const getState = () => ({ auth }) as State
  const ask = jest.fn().mockResolvedValue([])
  const dispatch = ((action: unknown) =>
    typeof action === 'function' ? action(dispatch, getState) : ask()) as Dispatch
  const requests = () => ask.mock.calls.length

  dispatch(askAheadForHome())
  dispatch(getHomeContent())
  expect(requests()).toBe(2)
  dispatch(getHomeContent())
  expect(requests()).toBe(4)

  dispatch(askAheadForHome())
  auth.token = 'hers'
  dispatch(getHomeContent())
  expect(requests()).toBe(8)
})
