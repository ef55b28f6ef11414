/*
 * Checks the address that the native `PlatformPage` gives to its web view, with the real store and
 * a made-up site.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { updateToken } from '@/services/auth'
import { store } from '@/store'
import { PlatformPage } from '.'

// Only these two settings are replaced. The domain starts with http, so that the change to https
// shows.
jest.mock('@/config', () => {
  const { config } = jest.requireActual('@/config')
  return { config: { ...config, domain: 'http://site.example', routerBase: '/app' } }
})
jest.mock('../BridgeWebView', () => ({ BridgeWebView: 'Web' }))

test('opens the web address with the token of the user, and only over https', async () => {
  render(
    <Provider store={store}>
      <PlatformPage path="/Meet/Module" params={{ id: '7' }} />
    </Provider>,
  )
  // The token arrives after the first render, so the page must follow the store.
  await act(async () => store.dispatch(updateToken('a+b&c')))
  const { source } = screen.UNSAFE_getByType('Web' as never).props
  expect(source.uri).toBe('https://site.example/app/Meet/Module?id=7&token=a%2Bb%26c')
})
