import { render, screen } from '@testing-library/react-native'
import { PlatformPage } from '@/components/PlatformPage'
import { SafeHtml } from '@/components/SafeHtml'
import { HelperDetail } from './HelperDetail'

jest.mock('@/components/BridgeWebView', () => ({ BridgeWebView: () => null }))
jest.mock('@/components/PlatformPage', () => ({ PlatformPage: () => null }))
jest.mock('@/components/SafeHtml', () => ({ SafeHtml: () => null }))
jest.mock('@/hooks/useRecord', () => ({
  useRecord: () => ({ record: { isInnerH5: true, content: '<p>报到</p>' } }),
}))
jest.mock('@/store', () => ({ useDispatch: () => jest.fn() }))

test("the apps show the website's own guide in a web view, and don't render its content again", () => {
  const route = { params: { id: '7', title: '会议通知' } } as never
  render(<HelperDetail route={route} navigation={{} as never} />)
  const { path, params } = screen.UNSAFE_getByType(PlatformPage).props
  expect([path, params]).toEqual(['/Meet/Module', { id: '7' }])
  expect(screen.UNSAFE_queryByType(SafeHtml)).toBeNull()
})

test('the guide page of a tile without an id shows the content that this device has stored', () => {
  const route = { params: { meetId: '10', tile: 'welcome' } } as never
  render(<HelperDetail route={route} navigation={{} as never} />)
  expect(screen.UNSAFE_getByType(SafeHtml).props.html).toBe('<p>报到</p>')
})
