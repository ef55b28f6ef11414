import { CameraView, scanFromURLAsync, useCameraPermissions } from 'expo-camera'
import { launchImageLibraryAsync } from 'expo-image-picker'
import { useEffect } from 'react'
import { AppState, StyleSheet } from 'react-native'

/** What the back camera sees. It tells the text of a code as often as it reads it. */
export const CodeCamera = ({ onRead }: { onRead: (text: string) => void }) => (
  <CameraView style={StyleSheet.absoluteFill} onBarcodeScanned={({ data }) => onRead(data)} />
)

/** Asks for the camera. Undefined as long as the user hasn't answered. */
export function useCameraPermission(): boolean | undefined {
  const [permission, , check] = useCameraPermissions({ request: true })
  useEffect(() => {
    // She may come back from the settings.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') check()
    })
    return () => subscription.remove()
  }, [check])
  return permission?.granted
}

/** A picture of the photo library; nothing when the user turns back. */
export const pickPicture = async (): Promise<string | undefined> =>
  (await launchImageLibraryAsync()).assets?.[0]?.uri

/** The text of the code in a picture. */
export async function readCode(picture: string): Promise<string> {
  const [code] = await scanFromURLAsync(picture, ['qr'])
  if (!code) throw new Error('图片中没有二维码')
  return code.data
}
