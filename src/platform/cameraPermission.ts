/*
 * Asks for the camera by handing `askForPermission` the image picker's two functions, one that
 * reads the permission and one that requests it.
 */
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker'
import { askForPermission } from './permission'

const camera = { get: getCameraPermissionsAsync, request: requestCameraPermissionsAsync }

/** See `askForPermission` for `explain` and the result. */
export const askForCamera = (explain: (isAsking: boolean) => void) =>
  askForPermission(camera, explain)
