import { Platform } from 'react-native'
import type { ApiClient, RequestConfig } from '@/api/client'
import { expiredLogin } from '@/api/failure'
import { config } from '@/config'
import { randomUUID } from '@/platform/uuid'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import { request } from '../request'
import { keepLogin, type LoginResult, prepareForUser, SIGN_IN, type UserInfo } from '.'
import { readIncompleteProfile } from './account'

/** `loginWay`: 1 password, 2 SMS code, 3 both, 4 the phone number, confirmed by the mobile carrier. */
type Credentials = {
  password?: string
  smscode?: string
  loginWay?: number | string
  openId?: string
  accessTokenApp?: string
  spToken?: string
}

/** For requests that also work without a login. */
const anon: RequestConfig = { auth: 'anon' }

const environment = Platform.OS === 'web' ? 'H5' : 'APP'

/** The sign-in that the form is waiting for. */
let currentSignIn: unknown

/** Called when the user leaves the form. A late response then signs nobody in and shows no message. */
export const giveUpSignIn = () => {
  currentSignIn = undefined
}

/** Changes the store last, because screens send requests as soon as it contains the login. */
const signIn = (send: (api: ApiClient) => Promise<LoginResult>) =>
  request(async (api, { dispatch }) => {
    const answer = send(api).then((result) => withUser(api, result))
    currentSignIn = answer
    await answer.catch(() => {})
    if (currentSignIn !== answer) throw expiredLogin()
    const { token, userInfo } = await answer
    // If the server returns no user id, a random one keeps the data of this user apart from the next user's.
    await dispatch(prepareForUser(userInfo.userId || `r_${randomUUID()}`))
    await keepLogin(token)
    dispatch(SIGN_IN({ token, userInfo }))
    return { token, userInfo }
  })

/** Some responses don't contain the user. */
async function withUser(api: ApiClient, { token, userInfo }: LoginResult) {
  const load = () =>
    api.get<UserInfo>('/user/userInfo', { cfg: { token } }).catch(readIncompleteProfile)
  return { token, userInfo: userInfo?.userId ? userInfo : await load() }
}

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

export const loginOrRegister = (userId: string, { smscode, ...credentials }: Credentials) => {
  const ways = pick(credentials, ['password', 'loginWay', 'accessTokenApp', 'spToken'])
  const data = { userId, checkCode: smscode, ...ways, environment }
  return signIn((api) => api.post('/getNewMobileToken', { data, cfg: anon }))
}

export const loginAndRegisterByWXCode = (code: string) =>
  signIn((api) => api.get(path`/autoRegister/${code}`, { cfg: anon }))

/** Signs in a guest of a meeting. */
export const initUser = (meetId: string, cellPhone: string, userName: string) => {
  const data = { meetId, cellPhone, userName }
  return signIn((api) => api.post('/meetInfo/initUser', { data, cfg: anon }))
}

/** Which ways of signing in are open: "0" all, "1" password, "2" SMS code, "3" both together. */
export const getLoginType = () => {
  const data = { sysType: environment, version: config.version }
  return request<{ loginWay?: string } | undefined>((api) =>
    api.post('/loginType/getObject', { data, cfg: anon }),
  )
}

/** Sends an SMS code. `nonceStr` and `offset` come from the captcha that the user has solved. */
export const getCode = (phone: string, nonceStr: string, offset: number) =>
  request((api) => api.get(path`/getLoginCode/${phone}/${nonceStr}/${offset}`, { cfg: anon }))

/** Like `getCode`, but for the sign-in form. */
export const getCommonLoginCode = (phone: string, nonceStr: string, offset: number) =>
  request((api) => api.get(path`/getCommonLoginCode/${phone}/${nonceStr}/${offset}`, { cfg: anon }))

export const getPhoneWithToken = (token: string) =>
  request((api) => api.post('/common/ali/getPhoneWithToken', { data: { token } }))

export const getWxUserOpenid = (code: string) =>
  request<{ openid?: string } | undefined>((api) =>
    api.get(path`/getWxUserOpenid/${code}`, { cfg: anon }),
  )
