import AsyncStorage from '@react-native-async-storage/async-storage'
import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto'
import * as SecureStore from 'expo-secure-store'
import type { TabStore, TextStore } from './textStore'

export const plainStore: TextStore = AsyncStorage

const opened = new Map<string, string>()

export const tabStore: TabStore = {
  getItem: async (key) => opened.get(key) ?? null,
  setItem: async (key, value) => void opened.set(key, value),
  removeItem: async (key) => void opened.delete(key),
}

/*
 * The encrypted store. The system's secure store is made for short secrets, so it holds only the encryption
 * key. The encrypted entries are in `AsyncStorage`, under a prefix of their own.
 */
const KEY_NAME = 'orvanta-crypt'
const PREFIX = 'crypt'

let key: ReturnType<typeof findKey> | undefined

async function findKey() {
  const known = await SecureStore.getItemAsync(KEY_NAME)
  if (known) return AESEncryptionKey.import(known, 'base64')
  const created = await AESEncryptionKey.generate()
  await SecureStore.setItemAsync(KEY_NAME, await created.encoded('base64'))
  return created
}

function encryptionKey() {
  if (!key) {
    key = findKey()
    // The next access tries again: a locked phone refuses the key.
    key.catch(() => {
      key = undefined
    })
  }
  return key
}

export const cryptStore: TextStore = {
  async getItem(name) {
    const sealed = await AsyncStorage.getItem(PREFIX + name)
    if (sealed === null) return null
    const secret = await encryptionKey()
    const bytes = await aesDecryptAsync(AESSealedData.fromCombined(sealed), secret)
    return new TextDecoder().decode(bytes)
  },

  async setItem(name, value) {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(value), await encryptionKey())
    await AsyncStorage.setItem(PREFIX + name, await sealed.combined('base64'))
  },

  removeItem: (name) => AsyncStorage.removeItem(PREFIX + name),

  async getAllKeys() {
    const keys = await AsyncStorage.getAllKeys()
    return keys.filter((name) => name.startsWith(PREFIX)).map((name) => name.slice(PREFIX.length))
  },
}
