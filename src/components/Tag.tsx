import { StyleSheet, Text, type TextProps, View } from 'react-native'
import { theme } from './theme'

export type TagType = keyof typeof theme.typeColor

type TagProps = TextProps & {
  text?: string
  type?: TagType
  /** Replaces the colour of the type. */
  color?: string
  backgroundColor?: string
  /** For a tag beside a long name: the name is shortened, not the tag. */
  isWhole?: boolean
}

/** A small label for a status or a kind. */
export function Tag({
  text,
  type = 'info',
  color,
  backgroundColor,
  isWhole,
  style,
  ...props
}: TagProps) {
  if (!text) return null
  const colors = theme.typeColor[type]
  return (
    <View style={[styles.place, isWhole && styles.whole]}>
      <Text
        numberOfLines={1}
        {...props}
        style={[
          styles.tag,
          { color: color ?? colors.text, backgroundColor: backgroundColor ?? colors.bg },
          style,
        ]}
      >
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  // Keeps the tag as wide as its text, also in a column.
  place: { flexDirection: 'row', flexShrink: 1 },
  whole: { flexShrink: 0 },
  tag: {
    ...theme.text.small,
    flexShrink: 1,
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: 6,
    overflow: 'hidden',
  },
})
