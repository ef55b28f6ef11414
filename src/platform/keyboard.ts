/*
 * Reports the keyboard's opening and closing until the returned function is called.
 */
import { Keyboard, Platform } from 'react-native'

/**
 * Android sends no "will" events, so `onChange` runs there only once the keyboard has moved.
 */
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

export function onKeyboard(onChange: (isUp: boolean) => void): () => void {
  const listeners = [
    Keyboard.addListener(SHOW, () => onChange(true)),
    Keyboard.addListener(HIDE, () => onChange(false)),
  ]
  return () => {
    for (const listener of listeners) listener.remove()
  }
}
