import { CameraView, scanFromURLAsync, useCameraPermissions } from 'expo-camera'
import { launchImageLibraryAsync } from 'expo-image-picker'
import { useEffect } from 'react'
import { AppState, StyleSheet } from 'react-native'

/** Shows the back camera's picture. Calls `onRead` again and again while a code is in view. */
export const CodeCamera = ({ onRead }: { onRead: (text: string) => void }) => (
  <CameraView style={StyleSheet.absoluteFill} onBarcodeScanned={({ data }) => onRead(data)} />
)

/** Asks for the camera. Returns undefined until the user has answered. */
export function useCameraPermission(): boolean | undefined {
  const [permission, , check] = useCameraPermissions({ request: true })
  useEffect(() => {
    // The user may have allowed the camera in the settings.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') check()
    })
    return () => subscription.remove()
  }, [check])
  return permission?.granted
}

export const pickPicture = async (): Promise<string | undefined> =>
  (await launchImageLibraryAsync()).assets?.[0]?.uri

export async function readCode(picture: string): Promise<string> {
  const [code] = await scanFromURLAsync(picture, ['qr'])
  if (!code) throw new Error('图片中没有二维码')
  return code.data
}
