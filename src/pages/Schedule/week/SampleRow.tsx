/*
 * Draws table rows for made-up data in the measures of the real plan: `useRowHeight` sets the
 * height, and NameCell fills the first column. The seven day cells all get the same `children`, so
 * a row can't show different content per day.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { NameCell } from './GridRow'
import { useRowHeight } from './PlanTable'

type SampleRowProps = {
  /**
   * If this is undefined, there is no name column, and the seven cells share the full width. An
   * empty string still keeps the column.
   */
  name?: string
  /**
   * Goes to NameCell as `level`, so it is dropped when `name` is undefined.
   */
  text?: string
  /** Shown under each of the seven days. */
  children: ReactNode
}

/** A row of the screens that show sample data. */
export const SampleRow = ({ name, text, children }: SampleRowProps) => (
  <View style={[styles.row, { height: useRowHeight() }]}>
    {name !== undefined && <NameCell userName={name} level={text} />}
    {Array.from({ length: 7 }, (_, day) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the index is the day
      <View key={day} style={styles.cell}>
        {children}
      </View>
    ))}
  </View>
)

export const SampleNote = () => (
  <View style={styles.note}>
    <Tag type="warn" text="示例数据" />
  </View>
)

const styles = StyleSheet.create({
  note: { alignItems: 'center', padding: 12 },
  row: {
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme.line,
    backgroundColor: theme.white,
  },
  cell: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: theme.line,
  },
})
