import { randomInt, randomUUID } from 'node:crypto'
import { Refusal } from './answers'
import type { User } from './users'

const MINUTE = 60 * 1000
const DAY = 24 * 60 * MINUTE

type Login = { user: User; since: number }

const logins = new Map<string, Login>()

/** Begins a login and returns its token. */
export function signIn(user: User): string {
  const token = randomUUID()
  logins.set(token, { user, since: Date.now() })
  return token
}

export const signOut = (token: string) => logins.delete(token)

/** Ends every login of a user, as time would. */
export function lapse(user: User) {
  for (const [token, login] of logins) if (login.user === user) logins.delete(token)
}

/** Who sent a token, if it still holds. Clients that ask for it keep their login for half a year. */
export function senderOf(token: string, isLasting: boolean): User | undefined {
  const login = logins.get(token)
  const lifetime = isLasting ? 180 * DAY : 30 * MINUTE
  return login && Date.now() - login.since < lifetime ? login.user : undefined
}

/**
 * A new token in place of one that has been in use for a while. The old one goes on working, for
 * other requests with it may be under way.
 */
export function renewed(token: string): string | undefined {
  const login = logins.get(token)
  return login && Date.now() - login.since > 10 * MINUTE ? signIn(login.user) : undefined
}

// Codes by SMS ---------------------------------------------------------------------------------

const codes = new Map<string, string>()

/** There is no phone here to receive the code: it appears on the terminal. */
export function sendCode(phone: string, length = 6) {
  if (!/^1[3-9]\d{9}$/.test(phone)) throw new Refusal('请输入正确的手机号！')
  const code = String(randomInt(10 ** (length - 1), 10 ** length))
  codes.set(phone, code)
  console.info(`短信 ${phone}：您的验证码是 ${code}`)
}

export const lastCode = (phone: string) => codes.get(phone)

/** A code serves once. */
export function checkCode(phone: string, code: unknown) {
  if (!code || codes.get(phone) !== code) throw new Refusal('验证码错误或已过期')
  codes.delete(phone)
}
