declare const nodeNetwork: PropertyDescriptorMap

// React Native's network functions need a device. Node's functions work without one.
Object.defineProperties(globalThis, nodeNetwork)

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

jest.mock('expo-secure-store', () => {
  const entries = new Map<string, string>()
  return {
    getItemAsync: async (key: string) => entries.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void entries.set(key, value),
    deleteItemAsync: async (key: string) => void entries.delete(key),
  }
})

// Only encodes the text, without encrypting it.
jest.mock('expo-crypto/build/aes/ExpoCryptoAES', () => ({
  EncryptionKey: Object.assign(class {}, {
    generate: async () => ({ encoded: async () => 'key' }),
    import: async () => ({}),
  }),
  SealedData: Object.assign(class {}, {
    fromCombined: (text: string) => Buffer.from(text, 'base64'),
  }),
  encryptAsync: async (bytes: Uint8Array) => ({
    combined: async () => Buffer.from(bytes).toString('base64'),
  }),
  decryptAsync: async (sealed: Uint8Array) => sealed,
}))

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

// The package fails when it is imported without its native module.
jest.mock('@react-native-community/geolocation', () => ({}))
