import { Alert } from 'react-native'

/** For code in the lower folders, which can't import the app's own dialogs. */
export const alertUser = (text: string) => Alert.alert('提示', text)
