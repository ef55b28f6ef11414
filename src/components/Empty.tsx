/*
 * Centres a picture, a text and optional children, such as a button, in a box that is at least 300
 * high.
 */
import { StyleSheet, Text, View, type ViewProps } from 'react-native'
import { Picture } from './Icon/Picture'
import { theme } from './theme'

/**
 * `white` adds a background; without it, whatever lies behind shows through. An empty `text` stays
 * empty, as the default replaces only undefined.
 */
type EmptyProps = ViewProps & { text?: string; white?: boolean }

/** Shown in place of an empty list. */
export const Empty = ({ text = '暂无内容', white, style, children, ...props }: EmptyProps) => (
  <View {...props} style={[styles.box, white && styles.white, style]}>
    <Picture name="empty" />
    <Text style={styles.text}>{text}</Text>
    {children}
  </View>
)

const styles = StyleSheet.create({
  box: {
    width: '100%',
    minHeight: 300,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 20,
  },
  white: { backgroundColor: theme.white },
  text: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
})
