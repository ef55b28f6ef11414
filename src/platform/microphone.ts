import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio'

/** Whether the app may record. A device that can't tell counts as a yes: the recording will show. */
export const hasMicrophone = () =>
  getRecordingPermissionsAsync().then(
    ({ granted }) => granted,
    () => true,
  )

/** Lets the system ask. False: it asks no more, and only its settings help. */
export async function askForMicrophone(): Promise<boolean> {
  const { granted, canAskAgain } = await requestRecordingPermissionsAsync()
  return granted || canAskAgain
}
