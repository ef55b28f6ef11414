/*
 * Checks when an address from the device may enter the field and the draft. Each test drives the
 * real store by dispatching positions, and reads the results through the form helper.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { type CurrentPosition, setCurrentLocation } from '@/services/location'
import { store } from '@/store'
import { FormField } from './FormField'
import { LocationInput } from './LocationInput'
import { renderForm } from './testForm'

// With a `getLocation` that does nothing, positions come only from `locate`, so each test controls
// their order.
jest.mock('@/hooks/useLocation', () => ({ useLocation: () => ({ getLocation() {} }) }))

const at = (formattedAddress: string): CurrentPosition => ({
  text: '浙江省',
  latitude: 30,
  longitude: 120,
  formattedAddress,
})
/**
 * The async `act` lets the effect that fills the field finish before the next expectation.
 */
const locate = (position: CurrentPosition | string) =>
  act(async () => void store.dispatch(setCurrentLocation(position)))

const open = (address: string) =>
  renderForm(
    <Provider store={store}>
      <FormField name="address" component={LocationInput} label="地址" />
    </Provider>,
    { values: { address } },
  )

// The store outlives each form, so every part first replaces the position left by the previous
// one. Unmounting leaves just one field labelled "地址" to find.
test('an address from the device fills an empty field once, and never replaces a typed one', async () => {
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

test('the draft keeps an address that the user has asked for, but not one that was found automatically', async () => {
  await locate('定位中')
  const { draft } = open('')
  await locate(at('文三路 90 号'))
  expect(draft()).toEqual({})
  // Without this step, the press could be answered at once with the old address.
  await locate('定位中')
  fireEvent.press(screen.getByLabelText('定位'))
  await locate(at('延安路 1 号'))
  expect(draft()).toEqual({ address: '延安路 1 号' })
})
