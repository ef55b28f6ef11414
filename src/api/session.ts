import { Storage } from '@/platform/storage'
import { createQueue } from '@/utils/createQueue'

/** Somebody at this device, from one change of hands to the next. */
type Person = {
  /** Her account; empty until she signs in. */
  userId: string
}

/** Conditions of the whole application. The last two are announced once, until they are cleared again. */
export const session = {
  /** Another object as soon as somebody else takes over: nothing asked for before reaches her. */
  person: { userId: '' } as Person,
  /** The login has lapsed and the login prompt is open: only requests for signed-out users go out. */
  isOverdue: false,
  /** The user was told that her profile is incomplete. */
  isNoUserInfo: false,
}

/** Changes of the token happen one after the other, so that none undoes another half-way. */
const inTurn = createQueue()

const crypt = { crypt: true }

/** A login that the device has no room for. It lasts until the app or the page is closed. */
let unkept = ''

export const readToken = async () => unkept || ((await Storage.getText('token', crypt)) ?? '')

/** The same for a tab that follows another one, whatever it has found no room for itself. */
export function followToken() {
  unkept = ''
  return readToken()
}

/**
 * Takes up the login that the device has kept, and whose it is. Answers with its token. One that nobody
 * owns is none: what she types under it would go to whoever signs in next.
 */
export async function resumeLogin(): Promise<string> {
  const [userId = '', token] = await Promise.all([Storage.getText('userId', crypt), readToken()])
  session.person.userId = userId
  if (userId) return token
  if (token) await forgetToken()
  return ''
}

/** Keeps the token of a new login. That ends a lapse, and another user has been told nothing yet. */
export const storeToken = (token: string) =>
  inTurn(async () => {
    unkept = ''
    try {
      await Storage.save('userId', session.person.userId, crypt)
      await Storage.save('token', token, crypt)
    } catch {
      // What is left of the login before this one may be somebody else's.
      await deleteLogin().catch(() => {})
      unkept = token
    }
    session.isOverdue = false
    session.isNoUserInfo = false
  })

async function deleteLogin() {
  await Storage.delete('token', crypt)
  await Storage.delete('userId', crypt)
}

export const forgetToken = () =>
  inTurn(async () => {
    unkept = ''
    await deleteLogin()
  })

/**
 * Keeps a token that the server renewed, unless the user has signed out or in again since the
 * request left: a late reply changes nothing of that.
 */
export const renewToken = (sent: string, renewed: string) =>
  inTurn(async () => {
    if ((await readToken()) !== sent) return
    const carry = () => {
      unkept = renewed
    }
    if (unkept) carry()
    else await Storage.save('token', renewed, crypt).catch(carry)
  })

/** From the first navigation on, the server accepts the token for half a year. */
export const setNoTokenVerify = () => Storage.save('NO_TOKEN_VERIFY', 'Y')

export const getNoTokenVerify = async (): Promise<{ noTokenVerify?: 'Y' }> =>
  (await Storage.getText('NO_TOKEN_VERIFY')) === 'Y' ? { noTokenVerify: 'Y' } : {}
