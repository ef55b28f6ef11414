import { Platform } from 'react-native'
import type { ApiClient, RequestConfig } from '@/api/client'
import { expiredLogin } from '@/api/failure'
import { config } from '@/config'
import { randomUUID } from '@/platform/uuid'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import { request } from '../request'
import { greet, keepLogin, type LoginResult, SIGN_IN, type UserInfo } from '.'
import { readUnfinished } from './account'

/** A sign-in. `loginWay`: 1 password, 2 code, 3 both, 4 by carrier. */
type Credentials = {
  password?: string
  smscode?: string
  loginWay?: number | string
  openId?: string
  accessTokenApp?: string
  spToken?: string
}

/** For requests that a signed-out user makes, too. */
const anon: RequestConfig = { auth: 'anon' }

const environment = Platform.OS === 'web' ? 'H5' : 'APP'

/** The sign-in that somebody waits for. */
let awaited: unknown

/** She has left the form: a late answer lets nobody in, and has nothing to say. */
export const giveUpSignIn = () => {
  awaited = undefined
}

/** Asks for a login. The device changes hands before anybody hears of it: the next request is hers. */
const signIn = (ask: (api: ApiClient) => Promise<LoginResult>) =>
  request(async (api, { dispatch }) => {
    const answer = ask(api)
    awaited = answer
    await answer.catch(() => {})
    if (awaited !== answer) throw expiredLogin()
    const { token, ...result } = await answer
    // Some answers don't tell whose login it is.
    const userInfo = result.userInfo?.userId ? result.userInfo : await askFor(api, token)
    // Where nobody does, it is hers alone all the same: the next one begins anew.
    await dispatch(greet(userInfo.userId || `r_${randomUUID()}`))
    await keepLogin(token)
    dispatch(SIGN_IN({ token, userInfo }))
    return { token, userInfo }
  })

const askFor = (api: ApiClient, token: string) =>
  api.get<UserInfo>('/user/userInfo', { cfg: { token } }).catch(readUnfinished)

export const login = (
  userId: string,
  { password, smscode, loginWay, openId = '' }: Credentials,
) => {
  const data = { userId, password, checkCode: smscode, loginWay, openId, environment }
  return signIn((api) => api.post('/getMobileToken', { data, cfg: anon }))
}

export const loginByPassword = (userId: string, { password, loginWay }: Credentials) => {
  const data = { userId, password, loginWay, environment }
  return signIn((api) => api.post('/getMobileToken', { data, cfg: anon }))
}

/** Signs in and makes the account where there is none. */
export const loginOrRegister = (userId: string, { smscode, ...credentials }: Credentials) => {
  const ways = pick(credentials, ['password', 'loginWay', 'accessTokenApp', 'spToken'])
  const data = { userId, checkCode: smscode, ...ways, environment }
  return signIn((api) => api.post('/getNewMobileToken', { data, cfg: anon }))
}

export const loginAndRegisterByWXCode = (code: string) =>
  signIn((api) => api.get(path`/autoRegister/${code}`, { cfg: anon }))

/** Signs in the guest of a meeting. */
export const initUser = (meetId: string, cellPhone: string, userName: string) => {
  const data = { meetId, cellPhone, userName }
  return signIn((api) => api.post('/meetInfo/initUser', { data, cfg: anon }))
}

/** Which ways of signing in are open: "0" all, "1" password, "2" code, "3" both together. */
export const getLoginType = () => {
  const data = { sysType: environment, version: config.version }
  return request<{ loginWay?: string } | undefined>((api) =>
    api.post('/loginType/getObject', { data, cfg: anon }),
  )
}

/** Sends a code by SMS; the captcha's `nonceStr` and the distance of its slider go along. */
export const getCode = (phone: string, nonceStr: string, offset: number) =>
  request((api) => api.get(path`/getLoginCode/${phone}/${nonceStr}/${offset}`, { cfg: anon }))

/** The same for the sign-in form. */
export const getCommonLoginCode = (phone: string, nonceStr: string, offset: number) =>
  request((api) => api.get(path`/getCommonLoginCode/${phone}/${nonceStr}/${offset}`, { cfg: anon }))

export const getPhoneWithToken = (token: string) =>
  request((api) => api.post('/common/ali/getPhoneWithToken', { data: { token } }))

export const getWxUserOpenid = (code: string) =>
  request<{ openid?: string } | undefined>((api) =>
    api.get(path`/getWxUserOpenid/${code}`, { cfg: anon }),
  )
