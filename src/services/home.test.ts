/*
 * Checks the menu reducer and the single use of preloaded content, counting requests through a
 * stub of `dispatch`.
 */
import { getHomeContent, getMuneList, home, preloadHome } from './home'
import type { Dispatch } from './request'
import type { State } from './slices'
import { carryOut } from './testing'

test('a missing menu counts as an empty one', async () => {
  const { after } = await carryOut(getMuneList(), { reply: undefined }, home)
  expect(after?.menuList).toEqual([])
})

test('Home uses preloaded content once, and only for the same user', () => {
  const auth = { token: '' }
  const getState = () => ({ auth }) as State
  const ask = jest.fn().mockResolvedValue([])
  // Thunks run with this same stub, so nested dispatches count too; each plain action is one
  // request.
  const dispatch = ((action: unknown) =>
    typeof action === 'function' ? action(dispatch, getState) : ask()) as Dispatch
  const requests = () => ask.mock.calls.length

  dispatch(preloadHome())
  dispatch(getHomeContent())
  expect(requests()).toBe(2)
  dispatch(getHomeContent())
  // The preload is used up, so banners and menu are fetched again: 2 + 2.
  expect(requests()).toBe(4)

  dispatch(preloadHome())
  auth.token = 'another'
  dispatch(getHomeContent())
  // The second preload makes 6; its token no longer matches, so loading anew makes 8.
  expect(requests()).toBe(8)
})
