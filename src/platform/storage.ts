import { cryptStore, plainStore, tabStore } from './stores'

type StorageOptions = {
  /** Uses the encrypted store. A key there is independent of the same key in the plain store. */
  crypt?: boolean
}

/** Never change this, not even when the app gets another name: devices have stored their data under it. */
const APP_PREFIX = '@orvanta:'

const storeOf = ({ crypt }: StorageOptions) => (crypt ? cryptStore : plainStore)

const textOf = (value: unknown) =>
  typeof value === 'object' ? JSON.stringify(value) : String(value)

function parse<Value>(text: string | null | undefined): Value | undefined {
  if (text === undefined || text === null) return undefined
  try {
    return JSON.parse(text) as Value
  } catch {
    return text as Value
  }
}

export const Storage = {
  /**
   * Returns the stored value, parsed if it is JSON. Use `getText` for a text that may look like JSON, such as
   * the version "3.3" or a token of digits.
   */
  async get<Value = unknown>(
    key: string,
    options: StorageOptions = {},
  ): Promise<Value | undefined> {
    return parse(await Storage.getText(key, options))
  },

  async getText(key: string, options: StorageOptions = {}): Promise<string | undefined> {
    return (await storeOf(options).getItem(APP_PREFIX + key)) ?? undefined
  },

  async save(key: string, value: unknown, options: StorageOptions = {}): Promise<void> {
    await storeOf(options).setItem(APP_PREFIX + key, textOf(value))
  },

  async delete(key: string, options: StorageOptions = {}): Promise<void> {
    await storeOf(options).removeItem(APP_PREFIX + key)
  },

  async keys(prefix: string, options: StorageOptions = {}): Promise<string[]> {
    const keys = await storeOf(options).getAllKeys()
    return keys
      .filter((key) => key.startsWith(APP_PREFIX + prefix))
      .map((key) => key.slice(APP_PREFIX.length))
  },

  async deleteAll(prefix: string, options: StorageOptions = {}): Promise<void> {
    const keys = await Storage.keys(prefix, options)
    await Promise.all(keys.map((key) => Storage.delete(key, options)))
  },
}

/**
 * An entry for what the user does in this tab of the browser. Other tabs don't see it, and it is gone when the
 * tab is closed. In the apps, it is gone when the app is closed.
 */
export const tabEntry = <Value>(key: string) => ({
  get: async () => parse<Value>(await tabStore.getItem(APP_PREFIX + key)),
  save: (value: Value) => tabStore.setItem(APP_PREFIX + key, textOf(value)),
  delete: () => tabStore.removeItem(APP_PREFIX + key),
})
