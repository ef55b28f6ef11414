import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker'
import { askFor } from './permission'

const camera = { get: getCameraPermissionsAsync, request: requestCameraPermissionsAsync }

/** See `askFor`. Where the system asks no more, the camera's own page leads to the settings. */
export const askForCamera = (explain: (isAsking: boolean) => void) => askFor(camera, explain)
