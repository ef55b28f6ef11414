import { StyleSheet, Text, type TextProps, View } from 'react-native'
import { theme } from './theme'

export type TagType = keyof typeof theme.typeColor

type TagProps = TextProps & {
  /** Nothing is drawn without it. */
  text?: string
  type?: TagType
  /** Colours of its own, where the type's don't do. */
  color?: string
  backgroundColor?: string
  /** Stands beside a name of any length, which gives way to it. */
  isWhole?: boolean
}

/** A small label: how far something is, or what kind it is of. */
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
  // Keeps the tag as wide as its text, also below other things.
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
