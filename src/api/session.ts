import { Storage } from '@/platform/storage'
import { createQueue } from '@/utils/createQueue'

type Person = {
  /** Empty for a visitor. */
  userId: string
}

export const session = {
  /**
   * Becomes a new object when another person takes over the device. Code that waits for something
   * compares the object before and after, so that nothing of the previous user reaches the next one.
   */
  person: { userId: '' } as Person,
  /** The login has expired. Requests that need it fail until the login prompt is closed. */
  isOverdue: false,
  /** The user has already been told that her profile is incomplete. */
  isNoUserInfo: false,
}

/** Runs the changes of the stored login one after the other, so that they never mix. */
const inTurn = createQueue()

const crypt = { crypt: true }

/** A token that the device has no room to store. It is lost when the app or the page is closed. */
let memoryToken = ''

export const readToken = async () => memoryToken || ((await Storage.getText('token', crypt)) ?? '')

/** Reads the token that another tab has stored, and drops the one that only this tab knew. */
export function followToken() {
  memoryToken = ''
  return readToken()
}

/**
 * Restores the stored login and returns its token. A token without a user id is deleted. Otherwise what the
 * user types would be stored as a visitor's, and the next user who signs in would get it.
 */
export async function resumeLogin(): Promise<string> {
  const [userId = '', token] = await Promise.all([Storage.getText('userId', crypt), readToken()])
  session.person.userId = userId
  if (userId) return token
  if (token) await forgetToken()
  return ''
}

export const storeToken = (token: string) =>
  inTurn(async () => {
    memoryToken = ''
    try {
      await Storage.save('userId', session.person.userId, crypt)
      await Storage.save('token', token, crypt)
    } catch {
      // The previous user's login may still be stored. The next start must not restore it.
      await deleteLogin().catch(() => {})
      memoryToken = token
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
    memoryToken = ''
    await deleteLogin()
  })

/** Stores a renewed token, unless the user has signed out or in again since the request was sent. */
export const renewToken = (sentToken: string, renewed: string) =>
  inTurn(async () => {
    if ((await readToken()) !== sentToken) return
    const keepInMemory = () => {
      memoryToken = renewed
    }
    if (memoryToken) keepInMemory()
    else await Storage.save('token', renewed, crypt).catch(keepInMemory)
  })

/** After this call, all requests ask the server to accept the token for half a year. */
export const setNoTokenVerify = () => Storage.save('NO_TOKEN_VERIFY', 'Y')

export const getNoTokenVerify = async (): Promise<{ noTokenVerify?: 'Y' }> =>
  (await Storage.getText('NO_TOKEN_VERIFY')) === 'Y' ? { noTokenVerify: 'Y' } : {}
