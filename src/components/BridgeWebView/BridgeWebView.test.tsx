import { act, render } from '@testing-library/react-native'
import type { WebViewProps } from 'react-native-webview'
import { config } from '@/config'
import { wxPay } from '../wxPay'
import { BridgeWebView } from '.'

const mockRoot = { navigate: jest.fn(), getParent() {} }
const mockNavigation = {
  isFocused: () => true,
  canGoBack: () => true,
  goBack: jest.fn(),
  // The navigator of the feature must not be used: it may have a screen with the same name.
  navigate: jest.fn(),
  getParent: () => mockRoot,
}
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
}))
jest.mock('../wxPay', () => ({ wxPay: jest.fn() }))

const mockView: { props?: WebViewProps; run: (script: string) => void } = { run() {} }
jest.mock('react-native-webview', () => ({
  WebView({ ref, ...props }: WebViewProps & { ref: { current: object } }) {
    mockView.props = props
    ref.current = { injectJavaScript: (script: string) => mockView.run(script) }
    return null
  },
}))

type Page = { APP: { invokeClientMethod: (...call: unknown[]) => void } }

/** Opens a page like a web view does, and returns its `window`. */
function openPage(url: string): Page {
  const hear = (data: string) =>
    mockView.props?.onMessage?.({ nativeEvent: { data, url } } as never)
  const page = { ReactNativeWebView: { postMessage: hear }, dispatchEvent: jest.fn() }
  mockView.run = (script) => new Function('window', `with (window) { ${script} }`)(page)
  render(<BridgeWebView source={{ uri: url }} />)
  mockView.run(mockView.props?.injectedJavaScript ?? '')
  return page as never
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
})

test('a page of the platform can open screens, go back and pay', () => {
  const { APP } = openPage(`${config.domain}/report?id=1`)
  const detail = { screen: 'CourseDetail', params: { id: 7 } }
  APP.invokeClientMethod('navigate', ['Course', detail])
  expect(mockRoot.navigate).toHaveBeenLastCalledWith('Course', detail)
  APP.invokeClientMethod('navigate', ['Lesson'])
  expect(mockRoot.navigate).toHaveBeenLastCalledWith('Home', { screen: 'Lesson' }, { pop: true })
  APP.invokeClientMethod('goBack')
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1)
  const payment = { partnerid: '1', prepayid: '2', noncestr: 'n', timestamp: 17, sign: 's' }
  APP.invokeClientMethod('wxPay', payment)
  expect(wxPay).toHaveBeenCalledWith(payment)
})

test('each call gets its own result', () => {
  const { APP } = openPage(config.domain)
  const answers: unknown[] = []
  APP.invokeClientMethod('testOnly', { id: 1 }, (answer: unknown) => answers.push('first', answer))
  APP.invokeClientMethod('testOnly', '二', (answer: unknown) => answers.push('second', answer))
  expect(answers).toEqual([])
  act(() => jest.advanceTimersByTime(0))
  expect(answers).toEqual(['first', { id: 1 }, 'second', '二'])
})

test.each(['https://evil.example', `${config.domain}.evil.example/`, 'about:blank'])(
  'calls of a page at %s are ignored',
  (address) => {
    openPage(address).APP.invokeClientMethod('goBack')
    expect(mockNavigation.goBack).not.toHaveBeenCalled()
  },
)

test('a malformed message does nothing', () => {
  openPage(config.domain)
  const messages = [
    'null',
    'back',
    '{"type":"toString"}',
    '{"type":"navigate"}',
    '{"type":"navigate","params":[]}',
    '{"type":"wxPay"}',
    '{"type":"wxPay","params":{"sign":"s"}}',
  ]
  for (const data of messages) {
    mockView.props?.onMessage?.({ nativeEvent: { data, url: config.domain } } as never)
  }
  expect(mockRoot.navigate).not.toHaveBeenCalled()
  expect(wxPay).not.toHaveBeenCalled()
})
