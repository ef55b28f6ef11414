import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio'

/** Whether the app may record. True if the device can't tell: the recording itself may still fail. */
export const hasMicrophone = () =>
  getRecordingPermissionsAsync().then(
    ({ granted }) => granted,
    () => true,
  )

/** Returns false only if the system no longer asks: then the user has to change the system's settings. */
export async function askForMicrophone(): Promise<boolean> {
  const { granted, canAskAgain } = await requestRecordingPermissionsAsync()
  return granted || canAskAgain
}
