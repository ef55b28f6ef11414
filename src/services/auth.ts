import { createReducer } from '@reduxjs/toolkit'
import dayjs from 'dayjs'
import { Platform } from 'react-native'
import type { ApiClient, RequestConfig } from '@/api/client'
import { asFailure, type Failure, isLapsedLogin, isUnanswered, lapsedLogin } from '@/api/failure'
import { emptyOwnStorage, takeAlong } from '@/api/ownStorage'
import { followToken, forgetToken, readToken, session, storeToken } from '@/api/session'
import { config } from '@/config'
import { tellOtherTabs } from '@/platform/otherTabs'
import { passwordDigest } from '@/platform/passwordDigest'
import { Storage } from '@/platform/storage'
import { randomUUID } from '@/platform/uuid'
import { eventBus } from '@/utils/eventBus'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import { soon } from '@/utils/soon'
import { asList } from './page'
import { actionCreator, request, requestTypes, type Thunk } from './request'
import { GET_VIP_INFO } from './vip'

export type UserInfo = {
  id?: string | number
  /** The account. */
  userId?: string
  userName?: string
  nickname?: string
  cellPhone?: string
  headimgurl?: string
  /** "1" a man, "2" a woman. */
  gender?: string
  /** The date of birth. */
  age?: string
  email?: string
  education?: string
  educationLabel?: string
  workUnit?: string
  department?: string
  profession?: string
  jobTitle?: string
  positionTitle?: string
  /** Her nursing level, such as "N2". */
  level?: string
  nation?: string
  nationLable?: string
  province?: string
  provinceLabel?: string
  /** Account code and id of the user's hospital, empty without one. */
  hospital?: string
  hospitalId?: string
  hospitalName?: string
  /** Her department there. */
  branch?: string
  branchName?: string
  /** "Y" accepted there, "W" waiting, "N" refused and why; her application is a JSON text. */
  verifyStatus?: string
  verifyReason?: string
  hospitalFormData?: string
  /** The same for the hospital she learns at, empty without one. */
  refresherHospital?: string
  refresherVerifyStatus?: string
  refresherVerifyReason?: string
  refresherHospitalFormData?: string
  /** "Y": her hospital has opened all courses to its members. */
  isHospitalAllOpen?: string
  lastLoginDate?: string
}

export type Manager = {
  /** "Y" for a manager of the hospital. */
  isManager?: string
  /** Letters: "H" manages the whole hospital, "N" a department. */
  roleType?: string
}

export type LoginResult = { token: string; userInfo?: UserInfo }

/** A sign-in. `loginWay`: 1 password, 2 code, 3 both, 4 by carrier. */
type Credentials = {
  password?: string
  smscode?: string
  loginWay?: number | string
  openId?: string
  accessTokenApp?: string
  spToken?: string
}

export type StorePackage = {
  appVersion: string
  url: string
  msg?: string
  /** The user may skip or postpone the update. */
  alwaysPopup?: boolean
}

export type HotUpdateOptions = {
  cancel?: boolean
  updateDialog?: boolean
  installMode?: string
  checkFrequency?: string
}

export type MaintenanceNotice = {
  version: number
  msg?: string
  alwaysPopup?: boolean
  canClose?: boolean
}

export type VersionInfo = {
  packages?: {
    ios?: StorePackage
    android?: StorePackage
    codePush?: { ios?: HotUpdateOptions; android?: HotUpdateOptions }
  }
  maintenance?: MaintenanceNotice
}

type AuthState = { token: string; userInfo: UserInfo; manager: Manager }
const initialState: AuthState = { token: '', userInfo: {}, manager: {} }

const SIGN_IN = actionCreator<{ token: string; userInfo: UserInfo }>('auth', 'SIGN_IN')
const GET_USERINFO = requestTypes<UserInfo | undefined>('auth', 'GET_USERINFO')
const UPDATE_USERINFO = requestTypes<UserInfo | undefined>('auth', 'UPDATE_USERINFO')
const GET_MANAGER = requestTypes<Manager>('auth', 'GET_MANAGER')
const SET_TOKEN = actionCreator<{ token: string }>('auth', 'SET_TOKEN')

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
    if (awaited !== answer) throw lapsedLogin()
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

/** Whoever began something before she signed in goes on with it; after somebody else she begins anew. */
const greet =
  (userId: string): Thunk<Promise<void>> =>
  async (dispatch) => {
    const { person } = session
    if (!person.userId) await takeAlong(userId)
    else if (person.userId !== userId) await dispatch(handOver(userId))
  }

async function keepLogin(token: string) {
  await storeToken(token)
  tellOtherTabs(session.person.userId)
  // A device that is full has room for little more than her login.
  await Storage.save('LAST_LOGIN_DATE', dayjs().format('YYYY/MM/DD HH:mm')).catch(() => {})
}

/** Lets nothing of the user who goes reach the next one, whether she signs in or looks around. */
const handOver =
  (userId = ''): Thunk<Promise<void>> =>
  async (dispatch) => {
    const { person } = session
    session.person = { userId }
    await emptyOwnStorage(person.userId)
    await Storage.delete('userCellPhone')
    await Storage.delete('lastLoginDate')
    dispatch({ type: USER_LOGOUT })
    eventBus.emit('@app-logout')
  }

// Signing in -----------------------------------------------------------------------------------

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

// The account ----------------------------------------------------------------------------------

export const getUserInfo = (cfg?: RequestConfig) =>
  request((api) => api.get('/user/userInfo', { cfg }), GET_USERINFO)

/** What there is of an unfinished record: the server refuses to show it, and sends it along. */
export function readUnfinished(failure: unknown): UserInfo {
  const { code, data } = asFailure(failure)
  if (code !== 1 && code !== 90) throw failure
  return data ?? {}
}

/** Who is signed in. A page that was opened by its address knows the login, but not yet whose it is. */
export const findUser =
  (cfg?: RequestConfig): Thunk<Promise<UserInfo>> =>
  async (dispatch, getState) => {
    const { userInfo } = getState().auth
    return userInfo.userId ? userInfo : dispatch(confirmUser(cfg))
  }

/** The same for a page that opens without knowing it, too. What comes later is in the store. */
export const knowUser =
  (cfg?: RequestConfig): Thunk<Promise<UserInfo>> =>
  (dispatch) =>
    soon(dispatch(findUser(cfg)), {})

/**
 * Who is signed in, as the platform says it now. It is asked before a page that is open to everybody
 * shows what the device keeps of her: her login may have lapsed, and a colleague have the phone.
 */
export const confirmUser =
  (cfg?: RequestConfig): Thunk<Promise<UserInfo>> =>
  async (dispatch, getState) =>
    getState().auth.token ? ((await dispatch(getUserInfo(cfg)).catch(readUnfinished)) ?? {}) : {}

/** Whether she is still here whose things the device keeps. Where nobody can say, she is. */
export const isStillHere = (): Thunk<Promise<boolean>> => (dispatch) =>
  dispatch(findUser()).then(
    () => true,
    (reason) => !isLapsedLogin(reason),
  )

export const updateUserInfo = (record: UserInfo) => {
  const data = pick(record, [
    'id',
    'userName',
    'age',
    'gender',
    'email',
    'positionTitle',
    'jobTitle',
    'profession',
    'department',
    'workUnit',
    'education',
    'headimgurl',
    'province',
    'provinceLabel',
    'nation',
    'nationLable',
    'educationLabel',
  ])
  return request((api) => api.post('/user/updateUserInfo', { data }), UPDATE_USERINFO)
}

/** Of somebody who manages nothing, some servers have nothing to say. */
export const getIsManager = () =>
  request(
    async (api) => (await api.get<Manager | undefined>('/user/getIsManager')) ?? {},
    GET_MANAGER,
  )

/** "Y", or the kind of what is still missing. */
export const hasBindCellPhone = () => request<string>((api) => api.get('/hasBindCellPhone'))

export const bindCellPhone = (cellPhone: string, checkCode: string, password: string) =>
  request(async (api) => {
    const data = { password: await passwordDigest(password), checkCode, cellPhone }
    return api.post('/user/bindUser', { data })
  })

export const changePassword = (userId: string, checkCode: string, password: string) =>
  request(async (api) => {
    const data = { password: await passwordDigest(password), checkCode, userId }
    return api.post('/user/updatePassword', { data, cfg: anon })
  })

export const getChangePhoneCode = (phone: string) =>
  request((api) => api.get(path`/getModifyCode/${phone}`))

export const changePhone = ({ smscode, tel }: { smscode: string; tel: string }) => {
  const data = { checkCode: smscode, cellPhone: tel }
  return request(async (api, { dispatch }) => {
    const answer = api.post<Partial<LoginResult>>('/user/updateCellphone', { data })
    const result = await answer.catch(async (failure) => {
      const user = isUnanswered(failure) ? await readAgain(api) : undefined
      if (user?.cellPhone !== tel) throw failure
      return undefined
    })
    if (result?.token) {
      await keepLogin(result.token)
      dispatch(updateToken(result.token))
    }
    return result
  })
}

export const getCancelAccountCode = () =>
  request((api) => api.get('/getCancleAccountCode', { cfg: anon }))

export const cancelAccount = (data: { checkCode: string }) =>
  request((api) =>
    api.post('/user/cancleAccount', { data }).catch(async (failure) => {
      // A login without an account has lapsed.
      if (!isUnanswered(failure) || !isLapsedLogin(await readAgain(api))) throw failure
    }),
  )

/** Where only the answer may have been lost, the user's record tells what became of a write. */
const readAgain = (api: ApiClient): Promise<UserInfo & Failure> =>
  api.get<UserInfo>('/user/userInfo', { cfg: { noLoginPopup: true } }).catch(asFailure)

/** Ends the login on the server, where it hasn't ended by itself. */
export const clearToken = () =>
  request((api) => api.get('/logout', { cfg: { noLoginPopup: true } }))

// The platform ---------------------------------------------------------------------------------

export const getVersion = () => {
  const data = { classify: 'TELM' }
  return request<VersionInfo | undefined>((api) => api.post('/hotupdate/list', { data, cfg: anon }))
}

/** The phones that may see the payment statistics, as JSON text in the first row's `dicValue`. */
export const payCountCanView = () => {
  const data = { dicType: 'payCountCanView' }
  return request((api) =>
    api.post<{ dicValue: string }[]>('/sysDic/queryListByModel', { data }).then(asList),
  )
}

// The login of this device ---------------------------------------------------------------------

export const updateToken = (token: string) => SET_TOKEN({ token })

/** Empties what the slices still hold of a user whose login the device no longer has. */
export const checkToken = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (await readToken().catch(() => 'unknown')) return
  const { auth, vip } = getState()
  if (auth.token) dispatch(updateToken(''))
  if (Object.keys(auth.userInfo).length) dispatch(UPDATE_USERINFO.success({ result: undefined }))
  if (Object.keys(vip.vipInfo ?? {}).length) {
    dispatch(GET_VIP_INFO.success({ result: { vipInfo: {} } }))
  }
}

export const USER_LOGOUT = 'USER_LOGOUT'

export const logout = (): Thunk<Promise<void>> => async (dispatch) => {
  await forgetToken()
  tellOtherTabs()
  await dispatch(handOver())
}

/**
 * Takes over the login of another tab. Answers whether it is not that of the user before: then
 * nothing of hers stays.
 */
export const followLogin =
  (userId: string): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const stored = await followToken()
    const { person } = session
    const isSomebodyElse = person.userId ? person.userId !== userId : !!getState().auth.token
    // The other tab has seen to what the device keeps.
    if (!isSomebodyElse) person.userId = userId
    else {
      session.person = { userId }
      dispatch({ type: USER_LOGOUT })
      eventBus.emit('@app-logout')
    }
    session.isOverdue = false
    dispatch(updateToken(stored))
    return isSomebodyElse
  }

const known = (state: AuthState, { result }: { result: UserInfo | undefined }) => {
  state.userInfo = result ?? {}
}

export const auth = createReducer(initialState, (on) => {
  on.addCase(SIGN_IN, (state, { token, userInfo }) => ({ ...state, token, userInfo }))
  on.addCase(GET_USERINFO.success, known)
  on.addCase(UPDATE_USERINFO.success, known)
  on.addCase(SET_TOKEN, (state, { token }) => {
    state.token = token
  })
  on.addCase(GET_USERINFO.failure, (state, { error }) => {
    if (error.code === 1 && error.data) state.userInfo = error.data
    // A reply says who she is; a lost connection or a lapsed login says nothing.
    else if (error.code !== undefined && !isLapsedLogin(error)) state.userInfo = {}
  })
  on.addCase(GET_MANAGER.success, (state, { result }) => {
    state.manager = result
  })
})
