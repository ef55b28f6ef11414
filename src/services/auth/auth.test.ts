import { expiredLogin } from '@/api/failure'
import { carryOut } from '../testing'
import { auth } from '.'
import { changePassword, getUserInfo, updateUserInfo } from './account'
import { getCode, login, loginOrRegister } from './signIn'

const anon = { auth: 'anon' }
const signedIn = {
  token: 'old',
  userInfo: { userName: '王芳' },
  isUserKnown: true,
  isUserLost: false,
  manager: {},
}

test.each([
  [
    'a sign-in',
    login('138', { smscode: '1234', loginWay: 2 }),
    '/getMobileToken',
    { userId: '138', checkCode: '1234', loginWay: 2, openId: '', environment: 'APP' },
    anon,
  ],
  [
    'a sign-in by the mobile carrier',
    loginOrRegister('138', { spToken: 's', loginWay: 4 }),
    '/getNewMobileToken',
    { userId: '138', loginWay: 4, spToken: 's', environment: 'APP' },
    anon,
  ],
  [
    'only those fields of a profile that the user may change',
    updateUserInfo({ userName: '王芳', cellPhone: '138', hospital: 'h' }),
    '/user/updateUserInfo',
    { userName: '王芳' },
    undefined,
  ],
])('sends %s', async (_, action, path, data, cfg) => {
  const { sent } = await carryOut(action, { reply: { userInfo: { userId: '7' } } })
  expect(sent).toEqual([['POST', path, { data, cfg }]])
})

test.each([
  [
    'stays when the network fails, and is asked for again',
    { msg: '网络有误' },
    signedIn.userInfo,
    true,
  ],
  ['stays when the login has expired', expiredLogin(), signedIn.userInfo],
  ['stays when the server is busy', { code: 500, msg: '系统繁忙' }, signedIn.userInfo],
  ['is emptied when the server has none', { code: 90, msg: '请完善' }, {}],
  [
    'is filled with what an incomplete account has',
    { code: 1, data: { userId: '7' } },
    { userId: '7' },
  ],
])('the profile %s', async (_, failure, userInfo, isUserLost = false) => {
  const { after } = await carryOut(getUserInfo(), { failure }, auth, signedIn)
  expect(after).toEqual({ ...signedIn, userInfo, isUserLost })
})

test('a typed value stays one segment of the address', async () => {
  const { sent } = await carryOut(getCode('138/../..', 'n?x', 12), {})
  expect(sent).toEqual([['GET', '/getLoginCode/138%2F..%2F../n%3Fx/12', { cfg: anon }]])
})

test('a password is sent as a digest only', async () => {
  const { sent } = await carryOut(changePassword('138', '1234', 'Abcd1234'), {})
  expect(JSON.stringify(sent)).not.toContain('Abcd1234')
})
