import type { TabStore, TextStore } from './textStore'

export const plainStore: TextStore = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  removeItem: async (key) => localStorage.removeItem(key),
  getAllKeys: async () => Object.keys(localStorage),
}

export const tabStore: TabStore = {
  getItem: async (key) => sessionStorage.getItem(key),
  setItem: async (key, value) => sessionStorage.setItem(key, value),
  removeItem: async (key) => sessionStorage.removeItem(key),
}

/*
 * The encrypted store. The entries and their encryption key are in the browser's database. Scripts can use
 * the key but can't read it, so a script that copies the entries can't take the key along.
 */
type Entry = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

const KEY_NAME = 'key'

function settled<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

let database: Promise<IDBDatabase> | undefined

function openDatabase(): Promise<IDBDatabase> {
  if (!database) {
    const request = indexedDB.open('orvanta-crypt', 1)
    request.onupgradeneeded = () => request.result.createObjectStore('entries')
    const forget = () => {
      database = undefined
    }
    database = settled(request)
    // The browser may close the database while the page is open, as Safari does in the background.
    database.then((opened) => opened.addEventListener('close', forget), forget)
  }
  return database
}

async function entries(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  return (await openDatabase()).transaction('entries', mode).objectStore('entries')
}

async function encryptionKey(): Promise<CryptoKey> {
  const known = await settled((await entries('readonly')).get(KEY_NAME))
  if (known) return known
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  // Another tab may have stored a key meanwhile. That one stays: it may have encrypted something already.
  const store = await entries('readwrite')
  const first = await settled(store.get(KEY_NAME))
  if (first) return first
  await settled(store.put(created, KEY_NAME))
  return created
}

export const cryptStore: TextStore = {
  async getItem(key) {
    const entry: Entry | undefined = await settled((await entries('readonly')).get(key))
    if (!entry) return null
    const secret = await encryptionKey()
    const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, secret, entry.data)
    return new TextDecoder().decode(data)
  },

  async setItem(key, value) {
    const secret = await encryptionKey()
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const bytes = new TextEncoder().encode(value)
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, secret, bytes)
    await settled((await entries('readwrite')).put({ iv, data } satisfies Entry, key))
  },

  async removeItem(key) {
    await settled((await entries('readwrite')).delete(key))
  },

  async getAllKeys() {
    const keys = await settled((await entries('readonly')).getAllKeys())
    return keys.map(String)
  },
}
