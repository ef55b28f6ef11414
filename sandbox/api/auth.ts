/*
 * Signs users in by password, code, WeChat or invitation, and lets them change or delete their
 * account. Each way of signing in first finds or registers a user and then ends in `loginOf`,
 * which issues the token. Checks refuse by throwing, so they stand before the first change to a
 * user. The open answers work without a token; the others receive the user to whom the token
 * belongs.
 */
import dayjs from 'dayjs'
import type { LoginResult } from '@/services/auth'
import type {
  changePhone,
  getIsManager,
  getUserInfo,
  hasBindCellPhone,
  updateUserInfo,
} from '@/services/auth/account'
import type { getLoginType, getWxUserOpenid } from '@/services/auth/signIn'
import { withDecisions } from '../applications'
import { checkCaptcha } from '../captcha'
import { checkCode, endLogins, sendCode, signIn, signOut } from '../logins'
import { openRoutes, Refusal, type Reply, requireProfile, userRoutes } from '../routes'
import { findUser, hasProfile, register, removeUser, type User } from '../users'
import { isInvited } from './meet'

const PASSWORD = 1
const CODE = 2
const BOTH = 3

/**
 * Sets the date on the user's own record before returning that record, so the client already sees
 * this login as the last one.
 */
function loginOf(user: User): LoginResult {
  user.info.lastLoginDate = dayjs().format('YYYY/MM/DD HH:mm')
  return { token: signIn(user), userInfo: user.info }
}

type Credentials = { userId: string; password?: string; checkCode?: string; loginWay: unknown }

/**
 * Returns undefined when the code is right but nobody has this phone number. The callers decide
 * what that means: `/getMobileToken` refuses, `/getNewMobileToken` registers the number.
 */
function checkCredentials({ userId, password, checkCode: code, loginWay }: Credentials) {
  const way = Number(loginWay)
  if (![PASSWORD, CODE, BOTH].includes(way)) throw new Refusal('暂不支持该登录方式')
  const user = findUser(userId)
  // An unknown number has no digest to match, so it gets the same refusal as a wrong password.
  // Without the test for a missing password, undefined would equal the undefined digest and pass.
  if (way !== CODE && (!password || user?.passwordDigest !== password)) {
    throw new Refusal('手机号或密码错误')
  }
  // Comes after the password, so with `BOTH` a wrong password is refused before the code is looked
  // at.
  if (way !== PASSWORD) checkCode(userId, code)
  return user
}

function sendLoginCode({ params }: { params: Record<'phone' | 'nonceStr' | 'offset', string> }) {
  // Must come first: when the captcha fails, this throws and no code is sent.
  checkCaptcha(params.nonceStr, Number(params.offset))
  sendCode(params.phone)
}

function refuseTaken(phone: string) {
  if (findUser(phone)) throw new Refusal('该手机号已绑定其他账号')
}

/** Users who have signed up through WeChat, by their code from WeChat. */
const wechatUsers = new Map<string, User>()

const forAll = openRoutes({
  'POST /getMobileToken': ({ body }): LoginResult => {
    const user = checkCredentials(body)
    if (!user) throw new Refusal('该手机号尚未注册')
    return loginOf(user)
  },

  'POST /getNewMobileToken': ({ body }): LoginResult =>
    loginOf(checkCredentials(body) ?? register(body.userId)),

  'GET /autoRegister/:code': ({ params }): LoginResult => {
    // The same WeChat code leads to the same user again; a new one registers a user without a
    // phone number, who can add it through `/user/bindUser`.
    const user = wechatUsers.get(params.code) ?? register('')
    wechatUsers.set(params.code, user)
    return loginOf(user)
  },

  // Signs in the guests whom the organiser of a meeting has invited.
  'POST /meetInfo/initUser': ({ body }): LoginResult => {
    const user = findUser(body.cellPhone)
    if (!user || user.info.userName !== body.userName || !isInvited(user)) {
      throw new Refusal('您不在本次会议的邀请名单中')
    }
    return loginOf(user)
  },

  'GET /getWxUserOpenid/:code': ({ params }): Reply<typeof getWxUserOpenid> => ({
    openid: `openid-${params.code}`,
  }),

  // With "0", the client offers every way to sign in.
  'POST /loginType/getObject': (): Reply<typeof getLoginType> => ({ loginWay: '0' }),

  'GET /getLoginCode/:phone/:nonceStr/:offset': sendLoginCode,
  'GET /getCommonLoginCode/:phone/:nonceStr/:offset': sendLoginCode,

  'POST /user/updatePassword': ({ body }) => {
    const user = findUser(body.userId)
    checkCode(body.userId, body.checkCode)
    if (!user) throw new Refusal('该手机号尚未注册')
    user.passwordDigest = body.password
  },
})

const forUsers = userRoutes({
  'GET /logout': ({ token }) => {
    signOut(token)
  },

  'GET /user/userInfo': ({ user }): Reply<typeof getUserInfo> => withDecisions(user),

  'POST /user/updateUserInfo': ({ user, body }): Reply<typeof updateUserInfo> => {
    // `Object.assign` lets later sources win, so these three fields keep their values even if the
    // body contains them. The phone number changes only through the answers that check a code.
    const { id, userId, cellPhone } = user.info
    return Object.assign(user.info, body, { id, userId, cellPhone })
  },

  'GET /user/getIsManager': ({ user }): Reply<typeof getIsManager> => {
    requireProfile(user)
    return user.manager
  },

  'GET /hasBindCellPhone': ({ user }): Reply<typeof hasBindCellPhone> => {
    // "N2" means that the phone number is missing, "N1" that there is a number but the profile is
    // incomplete.
    if (!user.info.cellPhone) return 'N2'
    return hasProfile(user) ? 'Y' : 'N1'
  },

  'POST /user/bindUser': ({ user, body }) => {
    refuseTaken(body.cellPhone)
    checkCode(body.cellPhone, body.checkCode)
    user.info.cellPhone = body.cellPhone
    user.passwordDigest = body.password
  },

  'GET /getModifyCode/:phone': ({ params }) => {
    refuseTaken(params.phone)
    sendCode(params.phone, 4)
  },

  'POST /user/updateCellphone': ({ user, body }): Reply<typeof changePhone> => {
    // Checked again, because somebody else may have taken the number since `/getModifyCode` sent
    // the code.
    refuseTaken(body.cellPhone)
    checkCode(body.cellPhone, body.checkCode)
    user.info.cellPhone = body.cellPhone
    return { token: signIn(user) }
  },

  'GET /getCancleAccountCode': ({ user }) => sendCode(user.info.cellPhone ?? '', 4),

  'POST /user/cancleAccount': ({ user, body }) => {
    // A wrong code throws here and leaves both the logins and the account as they were.
    checkCode(user.info.cellPhone ?? '', body.checkCode)
    endLogins(user)
    removeUser(user)
  },

  // The phone apps send the mobile carrier's token here, too, but sign in with another request.
  'POST /common/ali/getPhoneWithToken': () => undefined,
})

export const auth = [...forAll, ...forUsers]
