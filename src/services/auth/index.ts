import { createReducer } from '@reduxjs/toolkit'
import dayjs from 'dayjs'
import { isRefused } from '@/api/failure'
import { emptyOwnStorage, moveVisitorDataTo } from '@/api/ownStorage'
import { followToken, forgetToken, readToken, session, storeToken } from '@/api/session'
import { tellOtherTabs } from '@/platform/otherTabs'
import { Storage } from '@/platform/storage'
import { eventBus } from '@/utils/eventBus'
import { actionCreator, requestTypes, type Thunk } from '../request'
import { GET_VIP_INFO } from '../vip'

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

type AuthState = { token: string; userInfo: UserInfo; manager: Manager }
const initialState: AuthState = { token: '', userInfo: {}, manager: {} }

export const SIGN_IN = actionCreator<{ token: string; userInfo: UserInfo }>('auth', 'SIGN_IN')
export const GET_USERINFO = requestTypes<UserInfo | undefined>('auth', 'GET_USERINFO')
export const UPDATE_USERINFO = requestTypes<UserInfo | undefined>('auth', 'UPDATE_USERINFO')
export const GET_MANAGER = requestTypes<Manager>('auth', 'GET_MANAGER')
const SET_TOKEN = actionCreator<{ token: string }>('auth', 'SET_TOKEN')

export async function keepLogin(token: string) {
  await storeToken(token)
  tellOtherTabs(session.person.userId)
  // A device that is full has room for little more than her login.
  await Storage.save('LAST_LOGIN_DATE', dayjs().format('YYYY/MM/DD HH:mm')).catch(() => {})
}

/** Whoever began something before she signed in goes on with it; after somebody else she begins anew. */
export const greet =
  (userId: string): Thunk<Promise<void>> =>
  async (dispatch) => {
    const { person } = session
    if (!person.userId) await moveVisitorDataTo(userId)
    else if (person.userId !== userId) await dispatch(handOver(userId))
  }

/** Lets nothing of the user who goes reach the next one, whether she signs in or looks around. */
const handOver =
  (userId = ''): Thunk<Promise<void>> =>
  async (dispatch) => {
    session.person = { userId }
    await Storage.delete('userCellPhone')
    await Storage.delete('lastLoginDate')
    dispatch({ type: USER_LOGOUT })
    eventBus.emit('@app-logout')
  }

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

/** Ends her login. What the device keeps of her waits for her return, as where a colleague takes over. */
export const endLogin = (): Thunk<Promise<void>> => async (dispatch) => {
  await forgetToken()
  tellOtherTabs()
  await dispatch(handOver())
}

/** The same at her own wish, which empties what the device keeps of her. */
export const logout = (): Thunk<Promise<void>> => async (dispatch) => {
  const { userId } = session.person
  await dispatch(endLogin())
  await emptyOwnStorage(userId)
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
    else if (isRefused(error)) state.userInfo = {}
  })
  on.addCase(GET_MANAGER.success, (state, { result }) => {
    state.manager = result
  })
})
