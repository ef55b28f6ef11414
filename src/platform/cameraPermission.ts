import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker'
import { askForPermission } from './permission'

const camera = { get: getCameraPermissionsAsync, request: requestCameraPermissionsAsync }

/** See `askForPermission`. If the system no longer asks, the page with the camera leads to the settings. */
export const askForCamera = (explain: (isAsking: boolean) => void) =>
  askForPermission(camera, explain)
