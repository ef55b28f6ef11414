import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker'
import { Platform } from 'react-native'

/**
 * Asks for the camera where the user hasn't been asked yet; `explain` shows what for, while Android's
 * question is open. False: she said no. Where the system asks no more, the camera's own page leads
 * to the settings, so the answer is true.
 */
export async function askForCamera(explain: (isAsking: boolean) => void): Promise<boolean> {
  const known = await getCameraPermissionsAsync().catch(() => ({ granted: true }))
  if (known.granted) return true
  explain(Platform.OS === 'android')
  const answer = await requestCameraPermissionsAsync().finally(() => explain(false))
  return answer.granted || !answer.canAskAgain
}
