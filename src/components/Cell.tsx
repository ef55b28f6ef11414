/*
 * Lays out a row with a title that takes the free space, then an optional info text, the children
 * and an arrow. The row gets the role of a link only if it has an `onPress`, and a `role` among
 * the props replaces that.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Icon } from './Icon'
import { Touch, type TouchProps } from './Touch'
import { theme } from './theme'

type CellProps = Omit<TouchProps, 'children' | 'style'> & {
  title: ReactNode
  /** Shown at the right end. */
  info?: string
  /**
   * The arrow doesn't depend on `onPress`, so a row that only shows a fact has to turn it off
   * here.
   */
  noArrow?: boolean
  borderTop?: boolean
  borderBottom?: boolean
  marginTop?: number
  marginBottom?: number
  /** Shown after `info`. */
  children?: ReactNode
}

/** A row that opens a page, or shows a fact. */
export const Cell = ({
  title,
  info,
  noArrow,
  borderTop,
  borderBottom,
  marginTop,
  marginBottom,
  children,
  ...props
}: CellProps) => (
  <Touch
    role={props.onPress ? 'link' : undefined}
    {...props}
    style={[
      styles.row,
      { marginTop, marginBottom },
      borderTop && styles.ruledTop,
      borderBottom && styles.ruledBottom,
    ]}
  >
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {!!info && (
      <Text numberOfLines={2} style={styles.info}>
        {info}
      </Text>
    )}
    {children}
    {!noArrow && <Icon name="forward" size={16} color={theme.grey} />}
  </Touch>
)

/**
 * The border colour is set on every row but shows only where a ruled style adds a width. `info`
 * doesn't shrink and takes up to 60% of the row, so a long title is cut first.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    borderColor: theme.line,
    backgroundColor: theme.white,
  },
  ruledTop: { borderTopWidth: StyleSheet.hairlineWidth },
  ruledBottom: { borderBottomWidth: StyleSheet.hairlineWidth },
  title: { ...theme.text.large, flexGrow: 1, flexShrink: 1, color: theme.black },
  info: {
    ...theme.text.large,
    flexShrink: 0,
    maxWidth: '60%',
    color: theme.slate,
    textAlign: 'right',
  },
})
