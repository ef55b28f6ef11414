import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import type { PlainStore, TextStore } from './storage'

export const plainStore: PlainStore = AsyncStorage

/** The system's key store takes letters, digits, ".", "-" and "_" in a name. */
const secureKey = (key: string) => key.replace(/[^\w.-]/g, '_')

export const cryptStore: TextStore = {
  getItem: (key) => SecureStore.getItemAsync(secureKey(key)),
  setItem: (key, value) => SecureStore.setItemAsync(secureKey(key), value),
  removeItem: (key) => SecureStore.deleteItemAsync(secureKey(key)),
}
