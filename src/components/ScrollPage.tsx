import { Platform, ScrollView, type ScrollViewProps } from 'react-native'
import { AboveKeyboard } from './AboveKeyboard'

/**
 * A page that scrolls the focused text field above the keyboard. On iOS, the scroll view does that itself.
 * On Android, the page has to end above the keyboard. A `Sheet` moves with the keyboard and doesn't need this.
 */
export const ScrollPage = (props: ScrollViewProps) => (
  <AboveKeyboard enabled={Platform.OS === 'android'}>
    <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets {...props} />
  </AboveKeyboard>
)
