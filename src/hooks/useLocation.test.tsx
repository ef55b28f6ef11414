import Geolocation from '@react-native-community/geolocation'
import { act, renderHook } from '@testing-library/react-native'
import { requestForegroundPermissionsAsync } from 'expo-location'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { dialogs } from '@/components/Modal/dialog'
import { store } from '@/store'
import { useLocation } from './useLocation'

jest.mock('expo-location', () => ({ requestForegroundPermissionsAsync: jest.fn() }))
jest.mock('@react-native-community/geolocation', () => ({
  setRNConfiguration: jest.fn(),
  getCurrentPosition: jest.fn(),
}))

const alert = jest.spyOn(dialogs, 'showAlert').mockReturnValue()
const confirm = jest.spyOn(dialogs, 'showConfirm').mockReturnValue()
const map = jest.spyOn(globalThis, 'fetch')
beforeEach(() => jest.clearAllMocks())

const component = { nation: '中国', province: '浙江省', city: '杭州市', district: '西湖区' }
const found = { status: 0, result: { address: '浙江省杭州市西湖区', address_component: component } }

async function locate(permission: object, fix: object, reply: object = found) {
  jest.mocked(requestForegroundPermissionsAsync).mockResolvedValue(permission as never)
  jest.mocked(Geolocation.getCurrentPosition).mockImplementation((resolve, reject) => {
    if ('code' in fix) reject?.(fix as never)
    else resolve({ coords: fix } as never)
  })
  map.mockResolvedValue(new Response(JSON.stringify(reply)))
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  )
  const { result } = renderHook(useLocation, { wrapper })
  await act(result.current.getLocation)
  return store.getState().location
}

const granted = { granted: true }
const place = { latitude: 30.25, longitude: 120.15 }

test('converts the position for Chinese maps, and finds its address', async () => {
  const { currentPosition, locationLoading } = await locate(granted, place)
  expect(locationLoading).toBe(false)
  expect(currentPosition).toMatchObject({
    text: '浙江省',
    formattedAddress: '浙江省杭州市西湖区',
    businessAreas: [],
  })
  const { latitude, longitude } = currentPosition
  expect([latitude, longitude]).toEqual([expect.closeTo(30.2477, 3), expect.closeTo(120.1547, 3)])
  expect(map.mock.calls[0]?.[0]).toContain(`?location=${latitude},${longitude}&key=`)
})

test.each([
  [{ granted: false, canAskAgain: true }, place, '定位失败', 0, 0],
  [{ granted: false, canAskAgain: false }, place, '定位失败', 0, 1],
  [granted, { code: 3 }, '定位失败', 1, 0],
])(
  'with the permission %j and the position %j, the address is "%s"',
  async (permission, fix, text, alerts, questions) => {
    const { currentPosition } = await locate(permission, fix)
    expect(currentPosition).toMatchObject({ text, latitude: '' })
    expect([alert, confirm].map((dialog) => dialog.mock.calls.length)).toEqual([alerts, questions])
  },
)

test('keeps the position if no address is found', async () => {
  const { currentPosition } = await locate(granted, place, { status: 121 })
  expect(currentPosition).toEqual({
    text: '获取地址失败',
    latitude: expect.closeTo(30.2477, 3),
    longitude: expect.closeTo(120.1547, 3),
  })
})
