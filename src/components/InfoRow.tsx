import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'
import { theme } from './theme'

type InfoRowProps = {
  /** Without its colon. */
  label: string
  value?: string | number | null
  /** Small letters on one line, as in the cards of a list. */
  isSmall?: boolean
  /** Lets the values of several rows begin below each other. Large letters may need more. */
  labelWidth?: number
  /** Of the value, such as the colour of a status. */
  style?: StyleProp<TextStyle>
  /** Behind the value, or in its place: a tag, a button. */
  children?: ReactNode
}

/** One fact: "订单编号：20240301". */
export const InfoRow = ({ label, value, isSmall, labelWidth, style, children }: InfoRowProps) => {
  const size = isSmall ? theme.text.small : theme.text.normal
  return (
    <View style={styles.row}>
      <Text style={[size, styles.label, { minWidth: labelWidth }]}>{label}：</Text>
      {(!children || !!value) && (
        <Text numberOfLines={isSmall ? 1 : undefined} style={[size, styles.value, style]}>
          {value || value === 0 ? value : '-'}
        </Text>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  label: { flexShrink: 1, color: theme.slate },
  value: { flex: 1, minWidth: 0, color: theme.black },
})
