import { renderHook } from '@testing-library/react-native'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { config } from '@/config'
import { isWeapp } from '@/platform/browser'
import { openInMiniProgram } from '@/platform/weChatBrowser'
import { openLink } from '@/routes/links'
import { useOpenFile } from './useOpenFile'

const mockNavigate = jest.fn()
const mockPreview = jest.fn()
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => ({ navigate: mockNavigate, getParent() {}, isFocused: () => true }),
}))
jest.mock('@/components/ImagePreview', () => ({
  useImagePreview: () => ({ showImagePreview: mockPreview }),
}))
jest.mock('@/routes/links', () => ({ openLink: jest.fn(async () => true) }))

jest.mock('@/platform/browser', () => ({ isWeapp: jest.fn(() => false) }))
jest.mock('@/platform/weChatBrowser', () => ({ openInMiniProgram: jest.fn() }))

const alert = jest.spyOn(dialogs, 'showAlert').mockReturnValue()
const viewer = config.officeViewerUrl

test.each([
  ['https://f/a.PNG?v=1', mockPreview, [{ imageUrls: [{ url: 'https://f/a.PNG?v=1' }] }]],
  ['https://f/a.pdf?v=1', mockNavigate, ['PdfView', { url: 'https://f/a.pdf?v=1', name: '附件' }]],
  ['https://f/排班.xlsx', openLink, [`${viewer}https://f/排班.xlsx`]],
  ['https://f/a b.doc?v=1&w=2', openLink, [`${viewer}https://f/a%20b.doc%3Fv=1%26w=2`]],
  ['https://f/a.zip', openLink, ['https://f/a.zip']],
  [undefined, alert, [{ title: '提示', info: '文件链接不存在' }]],
])('opens %s in the viewer for its kind', async (url, shown, call) => {
  const { result } = renderHook(useOpenFile)
  await result.current(url)
  expect(shown).toHaveBeenLastCalledWith(...call)
})

test('a mini program shows documents on one of its own pages', async () => {
  jest.mocked(isWeapp).mockReturnValue(true)
  const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
  jest.mocked(openInMiniProgram).mockRejectedValue(new Error())
  const { result } = renderHook(useOpenFile)
  await result.current('https://f/a.pdf?v=1&w=2', '计划 A&B')
  expect(openInMiniProgram).toHaveBeenCalledWith(
    '/pages/module1/Preview/index?url=https%3A%2F%2Ff%2Fa.pdf%3Fv%3D1%26w%3D2' +
      `&title=${encodeURIComponent('计划 A&B')}&type=PDF`,
  )
  expect(toasts).toHaveBeenCalledWith('文件无法打开')
})
