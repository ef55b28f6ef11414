/*
 * Tests that a document appears when the user retries after a failed download. The download is
 * mocked to fail once and then give a local path. The PDF component is replaced too, so the test
 * can read the `source` it receives without native code.
 */
import { useFocusEffect } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { download } from '@/platform/download'
import type { RootScreens, ScreenProps } from '@/routes/routes'
import { store } from '@/store'
import PdfView from '.'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: jest.fn(),
}))
jest.mock('@/platform/download', () => ({ download: jest.fn() }))
// With a string as the component, React renders a plain element of type 'Pdf', which the last
// check looks up.
jest.mock('react-native-pdf-renderer', () => 'Pdf')

test('a file that has failed to load is shown after "重试"', async () => {
  const { useEffect } = jest.requireActual('react')
  // Runs the focus effect as a plain effect, since no navigator surrounds the page.
  jest.mocked(useFocusEffect).mockImplementation((effect) => useEffect(effect, [effect]))
  // Each call uses up one prepared result, so the order matters: the first load fails, and the one
  // after the press succeeds.
  jest.mocked(download).mockRejectedValueOnce(new Error()).mockResolvedValueOnce('file:///1')

  const setOptions = jest.fn()
  const params = { url: 'https://files.example/plan.pdf', name: '附件' }
  const props = { route: { params }, navigation: { setOptions } } as unknown
  render(
    <Provider store={store}>
      <PdfView {...(props as ScreenProps<RootScreens, 'PdfView'>)} />
    </Provider>,
  )
  await act(async () => {})
  expect(setOptions).toHaveBeenCalledWith({ title: '附件' })
  expect(screen.getByText('文件加载失败，请检查网络')).toBeTruthy()
  await act(async () => void fireEvent.press(screen.getByText('重试')))
  expect(screen.UNSAFE_getByType('Pdf' as never).props.source).toBe('file:///1')
})
