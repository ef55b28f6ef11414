import { act, render, screen } from '@testing-library/react-native'
import { useEffect as mockEffect, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { USER_LOGOUT } from '@/services/auth'
import { store } from '@/store'
import { ChangeClassDetail } from './ChangeClass/Detail'
import { MenuPageHeader } from './MenuPage/MenuPageHeader'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
  useNavigation: () => ({}),
}))

const ANSWERS: Record<string, unknown> = {
  'info/isAdmin': true,
  'info/addressBookUser': [{ userId: 'U1', userName: '林晓雯', branchName: '心血管内科' }],
  'type/list': { list: [{ id: 1, name: '白班' }] },
  'change/infoById': {
    id: 1,
    date: '2024/06/12',
    oldTypeId: 1,
    newTypeId: 9,
    adminVerifyStatus: 'W',
  },
  'node/list': [{ createUser: 'U1', fillDate: '2024-06-11' }],
}
/** The request whose responses the network loses. */
let lost = ''

jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
  const request = String(url).split('/').slice(-2).join('/')
  if (request === lost) throw new TypeError('Network request failed')
  return new Response(JSON.stringify({ code: 0, data: ANSWERS[request] }))
})

const wait = (time = 1) => act(() => jest.advanceTimersByTimeAsync(time))

async function open(page: ReactNode) {
  render(<Provider store={store}>{page}</Provider>)
  await wait()
}

/** Only the network comes back: nobody presses anything. */
async function comeBack() {
  lost = ''
  await wait(6000)
}

beforeEach(() => {
  jest.useFakeTimers()
  store.dispatch({ type: USER_LOGOUT })
})

test.each(['type/list', 'info/isAdmin'])(
  'a head nurse decides on an application once %s has arrived',
  async (request) => {
    lost = request
    await open(
      <ChangeClassDetail route={{ params: { id: 1 } } as never} navigation={{} as never} />,
    )
    expect(screen.getByText('重试')).toBeTruthy()
    expect(screen.queryByText('同意')).toBeNull()
    await comeBack()
    expect(screen.getByText('白班')).toBeTruthy()
    expect(screen.getByText('同意')).toBeTruthy()
    expect(screen.queryByText('重试')).toBeNull()
  },
)

test.each([
  ['info/isAdmin', '--：', '管理员：'],
  ['info/addressBookUser', '共--人', '共1人'],
])('without %s, a head nurse reads %s, and then %s', async (request, before, after) => {
  lost = request
  await open(<MenuPageHeader />)
  expect(screen.getByText(before)).toBeTruthy()
  await comeBack()
  expect(screen.getByText(after)).toBeTruthy()
})
