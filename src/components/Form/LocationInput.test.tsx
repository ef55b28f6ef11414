import { act, fireEvent, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { type CurrentPosition, setCurrentLocation } from '@/services/location'
import { store } from '@/store'
import { FormField } from './FormField'
import { LocationInput } from './LocationInput'
import { renderForm } from './testForm'

jest.mock('@/hooks/useLocation', () => ({ useLocation: () => ({ getLocation() {} }) }))

const at = (formattedAddress: string): CurrentPosition => ({
  text: '浙江省',
  latitude: 30,
  longitude: 120,
  formattedAddress,
})
const locate = (position: CurrentPosition | string) =>
  act(async () => void store.dispatch(setCurrentLocation(position)))

const open = (address: string) =>
  renderForm(
    <Provider store={store}>
      <FormField name="address" component={LocationInput} label="地址" />
    </Provider>,
    { values: { address } },
  )

test('a position fills an empty field once, and never what is typed', async () => {
  await locate('定位中')
  const { stored } = open('')
  await locate(at('文三路 90 号'))
  expect(stored('address')).toBe('文三路 90 号')
  await locate(at('延安路 1 号'))
  expect(stored('address')).toBe('文三路 90 号')
  screen.unmount()

  await locate('定位中')
  const typed = open('')
  fireEvent.changeText(screen.getByLabelText('地址'), '北山街')
  await locate(at('文三路 90 号'))
  expect(typed.stored('address')).toBe('北山街')
})

test('the device keeps an address that she has asked for, and none that it finds by itself', async () => {
  await locate('定位中')
  const { draft } = open('')
  await locate(at('文三路 90 号'))
  expect(draft()).toEqual({})
  await locate('定位中')
  fireEvent.press(screen.getByLabelText('定位'))
  await locate(at('延安路 1 号'))
  expect(draft()).toEqual({ address: '延安路 1 号' })
})
