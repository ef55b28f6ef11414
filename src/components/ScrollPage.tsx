import { Platform, ScrollView, type ScrollViewProps } from 'react-native'
import { AboveKeyboard } from './AboveKeyboard'

/**
 * A page that scrolls, and brings each of its fields above the keyboard. An iPhone does so by itself where
 * it is asked to; on Android the page has to end there. A `Sheet` rises with the keyboard and needs neither.
 */
export const ScrollPage = (props: ScrollViewProps) => (
  <AboveKeyboard enabled={Platform.OS === 'android'}>
    <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets {...props} />
  </AboveKeyboard>
)
