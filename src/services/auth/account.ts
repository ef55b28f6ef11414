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
  isIncompleteProfile,
  keepLogin,
  type LoginResult,
  type Manager,
  UPDATE_USERINFO,
  type UserInfo,
  updateToken,
} from '.'

export const getUserInfo = (cfg?: RequestConfig) =>
  request((api) => api.get('/user/userInfo', { cfg }), GET_USERINFO)

export function readIncompleteProfile(reason: unknown): UserInfo {
  const failure = asFailure(reason)
  if (!isIncompleteProfile(failure)) throw reason
  return failure.data ?? {}
}

/** Resolves when the pending request ends, whether it succeeds or fails. */
let pendingRequest: Promise<unknown> | undefined

/** Resolves with the signed-in user. Callers share one request, unless it takes too long. */
export const findUser =
  (cfg?: RequestConfig): Thunk<Promise<UserInfo>> =>
  async (dispatch, getState) => {
    const { person } = session
    const known = () => getState().auth.userInfo
    if (pendingRequest && !known().userId) {
      await withTimeout(pendingRequest, undefined)
      // If somebody else has signed in, the caller must not go on as that user.
      if (session.person !== person) throw expiredLogin()
    }
    if (known().userId) return known()
    const answer = dispatch(confirmUser(cfg))
    pendingRequest = answer
      .catch(() => {})
      .then(() => {
        pendingRequest = undefined
      })
    return answer
  }

/**
 * Asks the server who is signed in. Pages that are open to everybody do so before they show what the device
 * keeps: the login may have expired, and a colleague may be using the phone.
 */
export const confirmUser =
  (cfg?: RequestConfig): Thunk<Promise<UserInfo>> =>
  async (dispatch, getState) =>
    getState().auth.token
      ? ((await dispatch(getUserInfo(cfg)).catch(readIncompleteProfile)) ?? {})
      : {}

/** Returns false if the login has expired. Visitors, and a login that can't be checked now, count as valid. */
export const hasValidLogin = (): Thunk<Promise<boolean>> => (dispatch) =>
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
    // The response may contain no record.
    const cfg = { noLoginPopup: true }
    return changed ?? api.get<UserInfo>('/user/userInfo', { cfg }).catch(() => undefined)
  }, UPDATE_USERINFO)
}

/** The response may be empty for a user who isn't a manager. */
export const getIsManager = () =>
  request(
    async (api) => (await api.get<Manager | undefined>('/user/getIsManager')) ?? {},
    GET_MANAGER,
  )

/** Resolves with "Y", or with a code for what the profile still lacks. */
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
      const user = isUnanswered(failure) ? await readUser(api) : undefined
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
      // An expired login means that the account has been deleted.
      if (!isUnanswered(failure) || !isExpiredLogin(await readUser(api))) throw failure
    }),
  )

/** Called if the response to a change was lost: the user's record shows whether the server has made it. */
const readUser = (api: ApiClient): Promise<UserInfo & Failure> =>
  api.get<UserInfo>('/user/userInfo', { cfg: { noLoginPopup: true } }).catch(asFailure)

/** Ends the login on the server. */
export const clearToken = () =>
  request((api) => api.get('/logout', { cfg: { noLoginPopup: true } }))
