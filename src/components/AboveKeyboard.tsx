import { HeaderHeightContext } from '@react-navigation/elements'
import { use } from 'react'
import { KeyboardAvoidingView, type KeyboardAvoidingViewProps, StyleSheet } from 'react-native'

/** A page that ends above the keyboard, so that its bottom bar stays visible. */
export function AboveKeyboard({ style, ...props }: KeyboardAvoidingViewProps) {
  // `KeyboardAvoidingView` only knows its position inside its parent, which begins below the header.
  const header = use(HeaderHeightContext) ?? 0
  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={header}
      style={[styles.page, style]}
      {...props}
    />
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
