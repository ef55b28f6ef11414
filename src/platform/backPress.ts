import { BackHandler } from 'react-native'

/**
 * Calls `handler` when the user goes back by Android's button or gesture. Only the handler that was added
 * last is called. The returned function removes this one.
 */
export function onBackPress(handler: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    handler()
    return true
  })
  return () => subscription.remove()
}
