import { BackHandler } from 'react-native'

/** Hears the system's back before anybody who asked earlier, until the returned function is called. */
export function onBackPress(handler: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handler()
    return true
  })
  return () => subscription.remove()
}
