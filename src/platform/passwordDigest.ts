import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto'

/** Sent to the server in place of the password. */
export const passwordDigest = (password: string) =>
  digestStringAsync(CryptoDigestAlgorithm.SHA256, password)
