import { Storage } from '@/platform/storage'

/** Two conditions of the whole application. Each is announced once, until it is cleared again. */
export const session = {
  /** The login has lapsed and the login prompt is open: only requests for signed-out users go out. */
  isOverdue: false,
  /** The user was told that her profile is incomplete. */
  isNoUserInfo: false,
}

/** Changes of the token happen one after the other, so that none undoes another half-way. */
let lastChange: Promise<void> = Promise.resolve()

function inTurn(change: () => Promise<void>): Promise<void> {
  const done = lastChange.then(change)
  lastChange = done.catch(() => {})
  return done
}

export const readToken = async () => (await Storage.getText('token', { crypt: true })) ?? ''

/** Keeps the token of a new login. That ends a lapse, and another user has been told nothing yet. */
export const storeToken = (token: string) =>
  inTurn(async () => {
    await Storage.save('token', token, { crypt: true })
    session.isOverdue = false
    session.isNoUserInfo = false
  })

export const forgetToken = () => inTurn(() => Storage.delete('token', { crypt: true }))

/**
 * Keeps a token that the server renewed, unless the user has signed out or in again since the
 * request left: a late reply changes nothing of that.
 */
export const renewToken = (sent: string, renewed: string) =>
  inTurn(async () => {
    if ((await readToken()) === sent) await Storage.save('token', renewed, { crypt: true })
  })

/** From the first navigation on, the server accepts the token for half a year. */
export const setNoTokenVerify = () => Storage.save('NO_TOKEN_VERIFY', 'Y')

export const getNoTokenVerify = async (): Promise<{ noTokenVerify?: 'Y' }> =>
  (await Storage.getText('NO_TOKEN_VERIFY')) === 'Y' ? { noTokenVerify: 'Y' } : {}
