import { useEffect, useState } from 'react'
import {
  Keyboard,
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native'
import { theme } from '../../theme'

export type FormPageProps = ScrollViewProps & {
  /** For forms inside another scrolling page. */
  disableScrollView?: boolean
  /** The room below the last item. */
  paddingBottom?: number
}

/** The page that all items of a form stand on. */
export function FormPage({
  disableScrollView,
  paddingBottom = 0,
  children,
  ...props
}: FormPageProps) {
  const isTyping = useKeyboardShown()
  // The lowest fields, too, must get above the keyboard.
  const items = (
    <View style={[STACKED, { paddingBottom: paddingBottom + (isTyping ? 300 : 0) }]}>
      {children}
    </View>
  )
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      style={[styles.page, !disableScrollView && styles.whole]}
    >
      {disableScrollView ? (
        <View {...props}>{items}</View>
      ) : (
        <ScrollView
          showsVerticalScrollIndicator={false}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          {...props}
          contentContainerStyle={[STACKED, styles.content, props.contentContainerStyle]}
        >
          {items}
        </ScrollView>
      )}
    </KeyboardAvoidingView>
  )
}

function useKeyboardShown(): boolean {
  const [isShown, setShown] = useState(false)
  useEffect(() => {
    const events = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ]
    return () => {
      for (const event of events) event.remove()
    }
  }, [])
  return isShown
}

/** With every letter, a browser lays out all items of a flexible box again; of a plain one, none. */
const STACKED = Platform.select({ web: { display: 'block' } as object })

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  whole: { flex: 1 },
  content: { paddingHorizontal: 20 },
})
