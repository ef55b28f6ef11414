import { randomInt, randomUUID } from 'node:crypto'
import { Refusal } from './routes'
import type { User } from './users'

const MINUTE = 60 * 1000
const DAY = 24 * 60 * MINUTE

type Login = { user: User; since: number }

const logins = new Map<string, Login>()

/** Returns the token of a new login. */
export function signIn(user: User): string {
  const token = randomUUID()
  logins.set(token, { user, since: Date.now() })
  return token
}

export const signOut = (token: string) => logins.delete(token)

/** Ends all logins of a user, as if they had expired. */
export function endLogins(user: User) {
  for (const [token, login] of logins) if (login.user === user) logins.delete(token)
}

/** Returns the user of a token that hasn't expired. Clients can ask for a login that lasts half a year. */
export function senderOf(token: string, isLasting: boolean): User | undefined {
  const login = logins.get(token)
  const lifetime = isLasting ? 180 * DAY : 30 * MINUTE
  return login && Date.now() - login.since < lifetime ? login.user : undefined
}

/**
 * Returns a new token if this one is older than ten minutes. The old token remains valid, because other
 * requests may still use it.
 */
export function renewToken(token: string): string | undefined {
  const login = logins.get(token)
  return login && Date.now() - login.since > 10 * MINUTE ? signIn(login.user) : undefined
}

// Codes by SMS ---------------------------------------------------------------------------------

const codes = new Map<string, string>()

/** Prints the code on the terminal: the local platform sends no SMS. */
export function sendCode(phone: string, length = 6) {
  if (!/^1[3-9]\d{9}$/.test(phone)) throw new Refusal('请输入正确的手机号！')
  const code = String(randomInt(10 ** (length - 1), 10 ** length))
  codes.set(phone, code)
  console.info(`短信 ${phone}：您的验证码是 ${code}`)
}

export const lastCode = (phone: string) => codes.get(phone)

/** Throws if the code is wrong. Each code can be used only once. */
export function checkCode(phone: string, code: unknown) {
  if (!code || codes.get(phone) !== code) throw new Refusal('验证码错误或已过期')
  codes.delete(phone)
}
