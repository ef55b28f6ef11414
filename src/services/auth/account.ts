import type { ApiClient, RequestConfig } from '@/api/client'
import { asFailure, expiredLogin, type Failure, isExpiredLogin, isUnanswered } from '@/api/failure'
import { session } from '@/api/session'
import { passwordDigest } from '@/platform/passwordDigest'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import { withTimeout } from '@/utils/withTimeout'
import { request, type Thunk } from '../request'
import {
  GET_MANAGER,
  GET_USERINFO,
  keepLogin,
  type LoginResult,
  type Manager,
  UPDATE_USERINFO,
  type UserInfo,
  updateToken,
} from '.'

export const getUserInfo = (cfg?: RequestConfig) =>
  request((api) => api.get('/user/userInfo', { cfg }), GET_USERINFO)

/** What there is of an unfinished record: the server refuses to show it, and sends it along. */
export function readUnfinished(failure: unknown): UserInfo {
  const { code, data } = asFailure(failure)
  if (code !== 1 && code !== 90) throw failure
  return data ?? {}
}

/** Ends with the question that is under way. */
let search: Promise<unknown> | undefined

/**
 * Who is signed in. A page that was opened by its address knows the login, but not yet whose it is; all
 * that open then ask once, unless that one gets stuck.
 */
export const findUser =
  (cfg?: RequestConfig): Thunk<Promise<UserInfo>> =>
  async (dispatch, getState) => {
    const { person } = session
    const known = () => getState().auth.userInfo
    if (search && !known().userId) {
      await withTimeout(search, undefined)
      // What follows would be done as whoever has signed in meanwhile.
      if (session.person !== person) throw expiredLogin()
    }
    if (known().userId) return known()
    const answer = dispatch(confirmUser(cfg))
    search = answer
      .catch(() => {})
      .then(() => {
        search = undefined
      })
    return answer
  }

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
    (reason) => !isExpiredLogin(reason),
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
  return request(async (api) => {
    const changed = await api.post<UserInfo | undefined>('/user/updateUserInfo', { data })
    // Some servers say no more than that it went well.
    const cfg = { noLoginPopup: true }
    return changed ?? api.get<UserInfo>('/user/userInfo', { cfg }).catch(() => undefined)
  }, UPDATE_USERINFO)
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
    return api.post('/user/updatePassword', { data, cfg: { auth: 'anon' } })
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
  request((api) => api.get('/getCancleAccountCode', { cfg: { auth: 'anon' } }))

export const cancelAccount = (data: { checkCode: string }) =>
  request((api) =>
    api.post('/user/cancleAccount', { data }).catch(async (failure) => {
      // A login without an account has lapsed.
      if (!isUnanswered(failure) || !isExpiredLogin(await readAgain(api))) throw failure
    }),
  )

/** Where only the answer may have been lost, the user's record tells what became of a write. */
const readAgain = (api: ApiClient): Promise<UserInfo & Failure> =>
  api.get<UserInfo>('/user/userInfo', { cfg: { noLoginPopup: true } }).catch(asFailure)

/** Ends the login on the server, where it hasn't ended by itself. */
export const clearToken = () =>
  request((api) => api.get('/logout', { cfg: { noLoginPopup: true } }))
