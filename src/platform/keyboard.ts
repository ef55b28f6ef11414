import { Keyboard, Platform } from 'react-native'

const [COMES, GOES] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

/** Tells whether the keyboard takes a part of the page, until the returned function is called. */
export function onKeyboard(tell: (isUp: boolean) => void): () => void {
  const listeners = [
    Keyboard.addListener(COMES, () => tell(true)),
    Keyboard.addListener(GOES, () => tell(false)),
  ]
  return () => {
    for (const listener of listeners) listener.remove()
  }
}
