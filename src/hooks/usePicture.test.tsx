import { act, renderHook } from '@testing-library/react-native'
import { Album, Asset, requestPermissionsAsync } from 'expo-media-library'
import { Platform } from 'react-native'
import { toast } from '@/components/Toast/toasts'
import { sharePictureByWeChat } from '@/platform/weChat'
import { usePicture } from './usePicture'

jest.mock('react-native-view-shot', () => ({ captureRef: async () => 'file:///poster.png' }))
jest.mock('expo-media-library', () => ({
  getPermissionsAsync: async () => ({ granted: false, canAskAgain: true }),
  requestPermissionsAsync: jest.fn(),
  Album: { create: jest.fn() },
  Asset: { create: jest.fn() },
}))
jest.mock('@/platform/filePicker', () => ({ filePart: async () => new Blob() }))
jest.mock('@/platform/weChat', () => ({ sharePictureByWeChat: jest.fn() }))
const mockDispatch = jest.fn()
jest.mock('@/store', () => ({ useDispatch: () => mockDispatch }))

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
beforeEach(() => jest.clearAllMocks())

test.each([
  [true, 1, '图片已保存到相册'],
  [false, 0, undefined],
])('saves a picture only if the user permits it: %s', async (granted, saved, text) => {
  jest.mocked(requestPermissionsAsync).mockResolvedValue({ granted, canAskAgain: true } as never)
  const { result } = renderHook(() => usePicture('推广二维码'))
  await act(() => result.current.save())
  const create = Platform.OS === 'android' ? Album.create : Asset.create
  expect(create).toHaveBeenCalledTimes(saved)
  expect(toasts.mock.calls[0]?.[0]).toBe(text)
})

test('shares the URL of the uploaded picture by WeChat, and fails without a URL', async () => {
  const { result } = renderHook(() => usePicture('推广二维码'))
  mockDispatch.mockResolvedValueOnce({ filePath: ['https://files.example/1.jpg'] })
  await act(() => result.current.share(1))
  expect(sharePictureByWeChat).toHaveBeenCalledWith('https://files.example/1.jpg', 1)

  mockDispatch.mockResolvedValueOnce({})
  await act(() => result.current.share(1))
  expect(sharePictureByWeChat).toHaveBeenCalledTimes(1)
  expect(toasts).toHaveBeenCalledWith('分享失败')
})
