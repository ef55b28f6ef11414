/*
 * Saves through `Storage` with and without encryption, then looks into the stores beneath it to
 * see what was really written.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'
import { Storage } from './storage'

// Really encrypts, as a phone does: this is the package's own code for browsers.
jest.mock('expo-crypto/build/aes/ExpoCryptoAES', () =>
  jest.requireActual('expo-crypto/build/aes/ExpoCryptoAES.web'),
)

const crypt = { crypt: true }

test('encrypted values are separate from plain ones, and the secure store holds only their key', async () => {
  const saved = jest.spyOn(SecureStore, 'setItemAsync')
  // 7 characters repeated 1000 times: far longer than the short secrets a secure store is made
  // for.
  const answers = { 意见: '洗手液常常用完'.repeat(1000) }
  await Storage.save('answers', answers, crypt)
  await Storage.save('answers', 'plain')
  await Storage.save('token', '12', crypt)

  expect(await Storage.get('answers', crypt)).toEqual(answers)
  expect(await Storage.keys('', crypt)).toEqual(['answers', 'token'])
  // The encrypted entries are in `AsyncStorage` too, but their names start with "crypt", so the
  // filter for the app's prefix drops them.
  expect(await Storage.keys('')).toEqual(['answers'])
  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())
  expect(JSON.stringify(kept)).not.toContain('洗手液')
  // Two encrypted saves but one write: the key is created once, then reused.
  expect(saved).toHaveBeenCalledTimes(1)

  await Storage.deleteAll('', crypt)
  expect(await Storage.get('answers')).toBe('plain')
})
