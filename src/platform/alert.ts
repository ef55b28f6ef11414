import { Alert } from 'react-native'

/** For code in `api` and `platform`, which can't import the app's own dialogs. */
export const alertUser = (text: string) => Alert.alert('提示', text)
