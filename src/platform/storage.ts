import { cryptStore, plainStore } from './stores'

type StorageOptions = {
  /** Keeps the value in the encrypted store, a name space of its own. */
  crypt?: boolean
}

/** It stays whatever the app is called: devices find under it what they have kept. */
const PREFIX = '@orvanta:'

const storeOf = ({ crypt }: StorageOptions) => (crypt ? cryptStore : plainStore)

/** Everything the client remembers between two launches. */
export const Storage = {
  /**
   * The stored value, read as JSON where it is JSON. A text that may look like JSON, such as the
   * version "3.3" or a token of digits, is read with `getText`.
   */
  async get<Value = unknown>(
    key: string,
    options: StorageOptions = {},
  ): Promise<Value | undefined> {
    const text = await Storage.getText(key, options)
    if (text === undefined) return undefined
    try {
      return JSON.parse(text) as Value
    } catch {
      return text as Value
    }
  },

  /** The stored value, letter for letter. */
  async getText(key: string, options: StorageOptions = {}): Promise<string | undefined> {
    return (await storeOf(options).getItem(PREFIX + key)) ?? undefined
  },

  async save(key: string, value: unknown, options: StorageOptions = {}): Promise<void> {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
    await storeOf(options).setItem(PREFIX + key, text)
  },

  async delete(key: string, options: StorageOptions = {}): Promise<void> {
    await storeOf(options).removeItem(PREFIX + key)
  },

  /** The keys of all values that begin so. */
  async keys(start: string, options: StorageOptions = {}): Promise<string[]> {
    const keys = await storeOf(options).getAllKeys()
    return keys
      .filter((key) => key.startsWith(PREFIX + start))
      .map((key) => key.slice(PREFIX.length))
  },

  async deleteAll(start: string, options: StorageOptions = {}): Promise<void> {
    const keys = await Storage.keys(start, options)
    await Promise.all(keys.map((key) => Storage.delete(key, options)))
  },
}
