import { createReducer } from '@reduxjs/toolkit'
import dayjs from 'dayjs'
import { type Failure, isUnanswered } from '@/api/failure'
import { emptyOwnStorage, moveVisitorDataTo } from '@/api/ownStorage'
import { followToken, forgetToken, readToken, session, storeToken } from '@/api/session'
import { tellOtherTabs } from '@/platform/otherTabs'
import { Storage } from '@/platform/storage'
import { eventBus } from '@/utils/eventBus'
import { actionCreator, requestTypes, type Thunk } from '../request'
import { GET_VIP_INFO } from '../vip'

export type UserInfo = {
  id?: string | number
  /** The id of the account. */
  userId?: string
  userName?: string
  nickname?: string
  cellPhone?: string
  headimgurl?: string
  /** "1" male, "2" female. */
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
  /** The nursing level, such as "N2". */
  level?: string
  nation?: string
  nationLable?: string
  province?: string
  provinceLabel?: string
  /** The account of the user's hospital, and the hospital's id. Both are empty if there is none. */
  hospital?: string
  hospitalId?: string
  hospitalName?: string
  /** The user's department in that hospital. */
  branch?: string
  branchName?: string
  /** The user's application to the hospital: "Y" accepted, "W" waiting, "N" refused. */
  verifyStatus?: string
  verifyReason?: string
  hospitalFormData?: string
  /** The account of the hospital where the nurse gets further training, and the application to it. */
  refresherHospital?: string
  refresherVerifyStatus?: string
  refresherVerifyReason?: string
  refresherHospitalFormData?: string
  /** "Y": the hospital gives its members access to all courses. */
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

type AuthState = {
  token: string
  userInfo: UserInfo
  /** Until the server has sent `userInfo`, it says nothing about the user. Pages call `useKnownUser`. */
  isUserKnown: boolean
  /** The network has lost the last response about the user: `useLostUser` asks again. Undefined before there is one. */
  isUserLost?: boolean
  manager: Manager
}
const initialState: AuthState = {
  token: '',
  userInfo: {},
  isUserKnown: false,
  manager: {},
}

export const SIGN_IN = actionCreator<{ token: string; userInfo: UserInfo }>('auth', 'SIGN_IN')
export const GET_USERINFO = requestTypes<UserInfo | undefined>('auth', 'GET_USERINFO')
export const UPDATE_USERINFO = requestTypes<UserInfo | undefined>('auth', 'UPDATE_USERINFO')
export const GET_MANAGER = requestTypes<Manager>('auth', 'GET_MANAGER')
const SET_TOKEN = actionCreator<{ token: string }>('auth', 'SET_TOKEN')

export async function keepLogin(token: string) {
  await storeToken(token)
  tellOtherTabs(session.person.userId)
  // Not essential: a full device may have no room for it.
  await Storage.save('LAST_LOGIN_DATE', dayjs().format('YYYY/MM/DD HH:mm')).catch(() => {})
}

/**
 * A visitor who signs in keeps the drafts that she has typed. If another user was signed in, the store is
 * emptied.
 */
export const prepareForUser =
  (userId: string): Thunk<Promise<void>> =>
  async (dispatch) => {
    const { person } = session
    if (!person.userId) await moveVisitorDataTo(userId)
    else if (person.userId !== userId) await dispatch(replaceUser(userId))
  }

/** Makes `userId` the current user, or a visitor if it is empty, and empties the store. */
const replaceUser =
  (userId = ''): Thunk<Promise<void>> =>
  async (dispatch) => {
    session.person = { userId }
    await Storage.delete('userCellPhone')
    await Storage.delete('lastLoginDate')
    dispatch({ type: USER_LOGOUT })
    eventBus.emit('@app-logout')
  }

export const updateToken = (token: string) => SET_TOKEN({ token })

/** Removes the user's data from the store if the device no longer has a login. */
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

/** Signs the user out. What `ownStorage` holds stays on the device until that user returns. */
export const endLogin = (): Thunk<Promise<void>> => async (dispatch) => {
  await forgetToken()
  tellOtherTabs()
  await dispatch(replaceUser())
}

/** For users who sign out themselves: also deletes what `ownStorage` holds for them, except lasting data. */
export const logout = (): Thunk<Promise<void>> => async (dispatch) => {
  const { userId } = session.person
  await dispatch(endLogin())
  await emptyOwnStorage(userId)
}

/**
 * Takes over another tab's login. Returns whether it belongs to another user, for whom the store is emptied.
 */
export const followLogin =
  (userId: string): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const stored = await followToken()
    const { person } = session
    const isSomebodyElse = person.userId ? person.userId !== userId : !!getState().auth.token
    // The other tab has already updated the device's storage.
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

/** For an incomplete profile the server sends an error, which contains the fields that are filled in. */
export const isIncompleteProfile = (failure: Failure): failure is { data?: UserInfo } =>
  failure.code === 1 || failure.code === 90

/** `userInfo` is undefined if only the response to a change has arrived, and not the changed record. */
const setUser = (state: AuthState, userInfo: UserInfo | undefined): AuthState => ({
  ...state,
  userInfo: userInfo ?? {},
  isUserKnown: !!userInfo,
  isUserLost: !userInfo,
})

/** Whether `useLostUser` is asking for the record of a user who is signed in. */
export const isUserLost = ({ auth }: { auth: AuthState }) => !!auth.token && !!auth.isUserLost

export const auth = createReducer(initialState, (on) => {
  on.addCase(SIGN_IN, (state, { token, userInfo }) => ({ ...setUser(state, userInfo), token }))
  on.addCase(GET_USERINFO.success, (state, { result }) => setUser(state, result ?? {}))
  on.addCase(UPDATE_USERINFO.success, (state, { result }) => setUser(state, result))
  on.addCase(SET_TOKEN, (state, { token }) => {
    state.token = token
  })
  on.addCase(GET_USERINFO.failure, (state, { error }) => {
    if (isIncompleteProfile(error)) return setUser(state, error.data ?? {})
    // Anything else, such as a lost connection or an expired login, says nothing about the user.
    state.isUserLost = isUnanswered(error)
  })
  on.addCase(GET_MANAGER.success, (state, { result }) => {
    state.manager = result
  })
})
