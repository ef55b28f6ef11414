import { storeToken } from '@/api/session'
import { getUserInfo, loginByPassword, logout, updateToken } from '@/services/auth'
import { request } from '@/services/request'
import { getVipInfo } from '@/services/vip'
import { eventBus } from '@/utils/eventBus'
import { createStore } from '.'

const fetchMock = jest.fn()
globalThis.fetch = fetchMock
const answer = (data: unknown, code = 0) =>
  fetchMock.mockImplementation(async () => new Response(JSON.stringify({ code, data })))

beforeEach(() => storeToken('token'))

test('a caller finds the slice filled when its request resolves', async () => {
  answer({ vipInfo: { vipStatus: 'Y' } })
  const store = createStore()
  const reply = await store.dispatch(getVipInfo())
  expect(reply.vipInfo?.vipStatus).toBe('Y')
  expect(store.getState().vip.vipInfo).toEqual({ vipStatus: 'Y' })
})

test('and finds it as the failure left it when its request rejects', async () => {
  answer({ userId: '7' }, 1)
  const store = createStore()
  const found = await store.dispatch(getUserInfo()).catch(() => store.getState().auth.userInfo)
  expect(found).toEqual({ userId: '7' })
})

test('an address that cannot be built rejects like any other failure', async () => {
  const broken = request(() => {
    throw { msg: '请求地址出错' }
  })
  await expect(createStore().dispatch(broken)).rejects.toEqual({ msg: '请求地址出错' })
})

test('after signing out nothing of the user is left, nor comes in late', async () => {
  const store = createStore()
  const initial = store.getState()
  store.dispatch(updateToken('token'))
  answer({ vipInfo: { vipStatus: 'Y' } })
  const late = store.dispatch(getVipInfo())
  await store.dispatch(logout())
  await expect(late).resolves.toBeDefined()
  expect(store.getState()).toEqual(initial)
})

test('who signs in over the lapsed login of somebody else finds nothing of hers', async () => {
  const store = createStore()
  const signIn = (userId: string) => {
    answer({ token: userId, userInfo: { userId } })
    return store.dispatch(loginByPassword('138', {}))
  }
  const left = jest.fn()
  eventBus.on('@app-logout', left)
  await signIn('1')
  answer({ vipInfo: { vipStatus: 'Y' } })
  await store.dispatch(getVipInfo())
  await signIn('1')
  expect(store.getState().vip.vipInfo?.vipStatus).toBe('Y')
  expect(left).not.toHaveBeenCalled()

  await signIn('2')
  expect(store.getState().vip.vipInfo).toEqual({})
  expect(store.getState().auth).toMatchObject({ token: '2', userInfo: { userId: '2' } })
  expect(left).toHaveBeenCalledTimes(1)
})
