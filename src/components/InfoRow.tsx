import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'
import { theme } from './theme'

type InfoRowProps = {
  /** Without the colon. */
  label: string
  value?: string | number | null
  /** For cards in a list: small text on a single line. */
  isSmall?: boolean
  /** The minimum width of the label. The values of rows with the same `labelWidth` are aligned. */
  labelWidth?: number
  /** Applies to the value, for example to colour a status. */
  style?: StyleProp<TextStyle>
  /** Shown after the value or, without one, in its place. */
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
