import { HeaderHeightContext } from '@react-navigation/elements'
import { use } from 'react'
import { KeyboardAvoidingView, type KeyboardAvoidingViewProps, StyleSheet } from 'react-native'

/** A page that ends where the keyboard begins, so that its foot stays in sight. */
export function AboveKeyboard({ style, ...props }: KeyboardAvoidingViewProps) {
  // It measures from its own top, which lies below the header.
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
