import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { theme } from '@/components/theme'

export type Column<Row> = {
  title: string
  width?: number
  /** Returns the content of the cell. Line breaks separate several lines. */
  cell: (row: Row) => ReactNode
}

type StatisticsGridProps<Row> = {
  rows: Row[]
  keyOf: (row: Row) => string | number
  nameOf: (row: Row) => string
  columns: Column<Row>[]
  /** How many lines the highest cell of a row has. */
  linesOf?: (row: Row) => number
}

const WIDTH = 76

/** A table with a row for each nurse. The columns scroll sideways, and the names stay in place. */
export function StatisticsGrid<Row>(props: StatisticsGridProps<Row>) {
  const { rows, keyOf, nameOf, columns, linesOf = () => 1 } = props
  const heightOf = (row: Row) => ({ height: 24 + 20 * Math.max(1, linesOf(row)) })
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Card style={styles.card}>
        <View style={styles.names}>
          <View style={styles.head}>
            <Text style={styles.title}>姓名</Text>
          </View>
          {rows.map((row) => (
            <View key={keyOf(row)} style={[styles.cell, heightOf(row)]}>
              <Text numberOfLines={1} style={styles.text}>
                {nameOf(row)}
              </Text>
            </View>
          ))}
        </View>
        <ScrollView horizontal contentContainerStyle={styles.columns}>
          {columns.map(({ title, width = WIDTH, cell }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two shifts may have the same name
            <View key={place} style={[styles.column, { minWidth: width }]}>
              <View style={styles.head}>
                <Text style={styles.title}>{title}</Text>
              </View>
              {rows.map((row) => (
                <View key={keyOf(row)} style={[styles.cell, heightOf(row)]}>
                  <CellText content={cell(row)} />
                </View>
              ))}
            </View>
          ))}
        </ScrollView>
      </Card>
    </ScrollView>
  )
}

const CellText = ({ content }: { content: ReactNode }) =>
  typeof content === 'object' ? content : <Text style={styles.text}>{content}</Text>

const styles = StyleSheet.create({
  page: { padding: 10 },
  card: { flexDirection: 'row', paddingVertical: 0, paddingHorizontal: 0, overflow: 'hidden' },
  names: { width: 76, borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: theme.line },
  columns: { flexGrow: 1 },
  column: { flex: 1 },
  head: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    backgroundColor: theme.backgroundColor,
  },
  title: { ...theme.text.small, color: theme.slate, textAlign: 'center' },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.line,
  },
  text: { ...theme.text.normal, color: theme.black, textAlign: 'center' },
})
