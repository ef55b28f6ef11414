import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio'

/** Whether the app may record. Assumed so if the device can't tell: the recording itself may still fail. */
export const hasMicrophone = () =>
  getRecordingPermissionsAsync().then(
    ({ granted }) => granted,
    () => true,
  )

/** Returns false if the system no longer asks, and the user has to allow the microphone in the settings. */
export async function askForMicrophone(): Promise<boolean> {
  const { granted, canAskAgain } = await requestRecordingPermissionsAsync()
  return granted || canAskAgain
}
