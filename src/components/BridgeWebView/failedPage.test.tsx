import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { BridgeWebView } from '.'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
}))
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ default: {} }))

test('a page that fails to load shows an error, and can be loaded again', async () => {
  const log = jest.spyOn(console, 'warn')
  render(<BridgeWebView source={{ uri: 'https://pelura.example/report?token=1' }} />)
  const page = screen.UNSAFE_getByType('RNCWebView' as never)
  const nativeEvent = { domain: 'NSURLErrorDomain', code: -1009, description: 'offline' }
  const event = { nativeEvent, persist() {}, isDefaultPrevented: () => false }
  await act(async () => page.props.onLoadingError(event))
  expect(screen.getByText('页面加载失败，请检查网络')).toBeTruthy()
  expect(screen.queryByText(/Error/)).toBeNull()
  expect(log).not.toHaveBeenCalled()

  fireEvent.press(screen.getByText('重试'))
  expect(screen.queryByText('重试')).toBeNull()
})
