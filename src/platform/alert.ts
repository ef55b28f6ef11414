import { Alert } from 'react-native'

/** Tells the user something from code that lies below the app's own dialogs. */
export const alertUser = (text: string) => Alert.alert('提示', text)
