import 'react-native-gesture-handler/jestSetup'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { GET_SCHEDULE_ADMIN } from '@/services/schedule'
import { type WeekSchedule, weekRows } from '@/services/schedule/weeks'
import { store } from '@/store'
import { CreateSchedule } from '.'

/** The department's week on the server, and one line for each save. */
let week: Partial<WeekSchedule>
let saved: string[]
let isOffline: boolean

jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
  const [area, request] = String(url).split('/').slice(-2)
  const body = init?.body ? JSON.parse(String(init.body)) : {}
  if (isOffline) throw new TypeError('Network request failed')
  if (request === 'update') {
    week = body
    const [row] = weekRows(body)
    saved.push(`${body.postStatus} ${row?.types?.flat().map((entry) => entry?.name)}`)
  }
  const { rangeStartDate: startDate, rangeEndDate: endDate } = body
  const answers: Record<string, unknown> = {
    'info/details': { startDate, endDate, ...week },
    'group/list': [{ id: 1, isEnable: 'Y', types: [{ id: 2, name: '夜班' }] }],
  }
  const data = answers[`${area}/${request}`]
  return new Response(JSON.stringify({ code: 0, data }))
})

const wait = (time = 5000) => act(() => jest.advanceTimersByTimeAsync(time))
const Stack = createStackNavigator()

beforeEach(async () => {
  jest.useFakeTimers()
  const shift = [{ id: 1, name: '白班' }]
  const types = [shift, [], shift]
  const details = JSON.stringify([{ userId: '7', userName: '林晓雯', types }])
  week = { id: 3, postStatus: 'Y', details }
  saved = []
  isOffline = false
  store.dispatch(GET_SCHEDULE_ADMIN.success({ result: true }))
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator initialRouteName="CreateSchedule">
          <Stack.Screen name="Home">{() => null}</Stack.Screen>
          <Stack.Screen name="CreateSchedule" component={CreateSchedule as never} />
        </Stack.Navigator>
      </NavigationContainer>
      <PanelHost />
      <ToastHost />
    </Provider>,
  )
  await wait()
  fireEvent.press(screen.getByLabelText(/^林晓雯 第1天/))
  // No blur event follows: on phones the field stays focused when the user presses something else.
  fireEvent.changeText(screen.getByLabelText('备注'), '带教')
})

test('a note that is still being typed is published, and nothing is saved afterwards', async () => {
  fireEvent.press(screen.getByText('发布排班'))
  await wait()
  screen.unmount()
  await wait()
  expect(saved.at(-1)).toBe('Y 白班,带教,白班')
})

test('a shift that is picked while a note is being typed replaces the note', async () => {
  fireEvent.press(screen.getByText('夜班'))
  screen.unmount()
  await wait()
  expect(saved.at(-1)).toBe('N 白班,夜班,白班')
})

test('a pick in an empty cell selects the next day, where another pick replaces the typed note', async () => {
  const pick = () => fireEvent.press(screen.getAllByText('夜班').at(-1) as never)
  fireEvent.press(screen.getByLabelText(/^林晓雯 第2天/))
  pick()
  fireEvent.changeText(screen.getByLabelText('备注'), '换药')
  pick()
  await wait()
  expect(saved.at(-1)).toBe('N 白班,带教,夜班,白班,夜班')
})

test('emptying a cell discards the note that is being typed', async () => {
  fireEvent.press(screen.getByText('清空此格'))
  await wait()
  expect(screen.getByLabelText('备注').props.value).toBe('')
  screen.unmount()
  await wait()
  expect(saved).toEqual(['N 白班'])
})

test('a user who leaves without a network is asked first, even if only a note is unsaved', async () => {
  isOffline = true
  fireEvent.press(screen.getByLabelText('首页'))
  await wait()
  expect(screen.getByText('有改动尚未保存，离开后将丢失')).toBeTruthy()
  fireEvent.press(screen.getByText('离开'))
  await wait()
  expect(screen.queryByText('有改动尚未保存，离开后将丢失')).toBeNull()
  expect(screen.queryByText('发布排班')).toBeNull()
})
