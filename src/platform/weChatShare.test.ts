type Answer = { id: string; success: boolean }
type Request = { id: string; coverUrl?: string }

/** Stands in for the native half of the SDK: without a network no picture loads. */
const mockSdk = {
  listeners: new Set<(answer: Answer) => void>(),
  isInstalled: true,
  shared: [] as Request[],
  addListener(_: string, listener: (answer: Answer) => void) {
    mockSdk.listeners.add(listener)
    return { remove: () => mockSdk.listeners.delete(listener) }
  },
  answer: (id: string, success: boolean) =>
    setTimeout(() => mockSdk.listeners.forEach((listener) => void listener({ id, success }))),
  registerApp: ({ id }: Request) => mockSdk.answer(id, mockSdk.isInstalled),
  shareWebpage(request: Request) {
    mockSdk.shared.push(request)
    mockSdk.answer(request.id, !request.coverUrl)
  },
}
jest.mock('expo', () => ({ requireOptionalNativeModule: () => mockSdk }))

const { shareByWeChat }: typeof import('./weChat') = require('./weChat')

const page = { title: '护理大会', description: '今晚八点', link: 'http://site/video/detail/7' }

test('says that WeChat is missing', async () => {
  mockSdk.isInstalled = false
  await expect(shareByWeChat(page, 0)).rejects.toEqual({ msg: '您的设备上未检测到微信客户端' })
  mockSdk.isInstalled = true
})

test('shares a page without its picture when that does not load', async () => {
  await shareByWeChat({ ...page, picture: 'http://site/海报%201.png' }, 1)
  const request = { title: page.title, webpageUrl: page.link, scene: 1 }
  expect(mockSdk.shared).toMatchObject([
    { ...request, coverUrl: 'http://site/%E6%B5%B7%E6%8A%A5%201.png' },
    { ...request, coverUrl: undefined },
  ])
})
