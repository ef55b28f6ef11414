import { Storage } from './storage'

const KEY = 'SIGNED_IN'

/** The last login that this tab has sent or received: its time, and the user's id. */
let lastLogin: string | undefined
const read = () => Storage.getText(KEY).catch(() => lastLogin)
const firstRead = read().then((login) => {
  lastLogin ??= login
})

/**
 * The tabs of a browser share one login. This tells the other tabs who has signed in. Without a `userId`, it
 * tells them that the user has signed out.
 */
export function tellOtherTabs(userId = '') {
  lastLogin = `${Date.now()} ${userId}`
  Storage.save(KEY, lastLogin).catch(() => {})
}

/**
 * Calls `listener` after a sign-in or sign-out in another tab. A tab in the background may notice that only
 * when the user returns to it.
 */
export function onOtherTabLoginChange(listener: (userId: string) => void): () => void {
  async function check() {
    await firstRead
    const login = await read()
    if (!login || login === lastLogin) return
    lastLogin = login
    listener(login.slice(login.indexOf(' ') + 1))
  }
  window.addEventListener('storage', check)
  document.addEventListener('visibilitychange', check)
  return () => {
    window.removeEventListener('storage', check)
    document.removeEventListener('visibilitychange', check)
  }
}
