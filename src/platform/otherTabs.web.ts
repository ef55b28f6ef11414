import { Storage } from './storage'

const KEY = 'SIGNED_IN'

/** What this tab has last told or heard: who is signed in, and since when. */
let known: string | undefined
const read = () => Storage.getText(KEY).catch(() => known)
const begun = read().then((login) => {
  known ??= login
})

/** The tabs of a browser share one login. Tells the others whose it is now; without a name, nobody's. */
export function tellOtherTabs(userId = '') {
  known = `${Date.now()} ${userId}`
  Storage.save(KEY, known).catch(() => {})
}

/** Hears what other tabs tell; one that lay in the background, as soon as she looks at it. */
export function onOtherTab(listener: (userId: string) => void): () => void {
  async function check() {
    await begun
    const login = await read()
    if (!login || login === known) return
    known = login
    listener(login.slice(login.indexOf(' ') + 1))
  }
  window.addEventListener('storage', check)
  document.addEventListener('visibilitychange', check)
  return () => {
    window.removeEventListener('storage', check)
    document.removeEventListener('visibilitychange', check)
  }
}
