import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto'

/** What leaves the device in place of a password. */
export const passwordDigest = (password: string) =>
  digestStringAsync(CryptoDigestAlgorithm.SHA256, password)
