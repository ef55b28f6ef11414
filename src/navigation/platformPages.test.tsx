import { act, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Train } from '@/pages/Analysis/Train'
import { FeeStatistics } from '@/pages/FeeStatistics/FeeStatistics'
import { updateToken } from '@/services/auth'
import { store } from '@/store'

jest.mock('@/components/BridgeWebView', () => ({ BridgeWebView: 'Web' }))

test.each([
  [Train, '/Analysis/Train'],
  [FeeStatistics as typeof Train, '/Fee/statistics'],
])("the apps pass the user's token to the site's statistics pages", async (Page, path) => {
  const props = { route: {} } as object
  render(
    <Provider store={store}>
      <Page {...props} />
    </Provider>,
  )
  await act(async () => store.dispatch(updateToken('a+b&c')))
  const { uri } = screen.UNSAFE_getByType('Web' as never).props.source
  expect(uri).toMatch(new RegExp(`${path}\\?token=a%2Bb%26c$`))
})
