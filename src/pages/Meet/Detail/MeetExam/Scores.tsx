/*
 * Shows three results side by side: the theory score as a number, and two graded lists as buttons.
 * A button opens an alert whose table is built from Items and Row, with each score translated by
 * gradeOf. An empty list gets a dash instead of a button.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { useDialog } from '@/components/Modal/dialog'
import { theme } from '@/components/theme'
import type { AssessedItem, AssessmentOverview } from '@/services/exam/types'
import { gradeOf } from './gradeOf'

/** The user's scores. Only the practical exam and the oral defence are graded item by item. */
export function Scores({ overview }: { overview: AssessmentOverview }) {
  const { showAlert } = useDialog()
  const { theoryScore, practiceList = [], defenseList = [] } = overview
  // A theory score alone doesn't bring up the panel; at least one graded item is needed.
  if (!practiceList.length && !defenseList.length) return null

  // The table goes into the alert as its extra content, so the panel itself needs no state for
  // what is open.
  const showItems = (title: string, items: AssessedItem[]) =>
    showAlert({ title, extra: <Items items={items} />, okText: '关闭' })

  // The title serves three purposes below: React key, visible label, and the start of the alert's
  // heading, as in 实操成绩明细.
  const graded = [
    { title: '实操成绩', items: practiceList },
    { title: '答辩成绩', items: defenseList },
  ]
  // The theory score is tested for 0 separately because 0 is falsy: a score of 0 must read 0,
  // while undefined becomes a dash.
  return (
    <View style={styles.scores}>
      <View style={styles.score}>
        <Text style={styles.label}>理论成绩</Text>
        <Text style={styles.value}>{theoryScore || theoryScore === 0 ? theoryScore : '—'}</Text>
      </View>
      {graded.map(({ title, items }) => (
        <View key={title} style={styles.score}>
          <Text style={styles.label}>{title}</Text>
          {items.length > 0 ? (
            <Button
              size="mini"
              label={`查看(${items.length})`}
              aria-label={`查看${title}`}
              onPress={() => showItems(`${title}明细`, items)}
            />
          ) : (
            <Text style={styles.value}>—</Text>
          )}
        </View>
      ))}
    </View>
  )
}

/**
 * The second column falls back from operateItems to operateItem, then to the paper's name, and
 * finally to a dash. An item with only a paperName therefore shows that name in both of the first
 * two columns.
 */
const Items = ({ items }: { items: AssessedItem[] }) => (
  <ScrollView style={styles.table}>
    <Row cells={['考核名称', '操作项', '等级评定']} isHead />
    {items.map(({ id, paperName, operateItems, operateItem, score }) => (
      <Row
        key={id}
        cells={[paperName || '—', operateItems || operateItem || paperName || '—', gradeOf(score)]}
      />
    ))}
  </ScrollView>
)

/**
 * Header and body share this row. Cells of equal flex keep the three columns aligned, and the
 * tuple type makes each caller supply exactly three texts.
 */
const Row = ({ cells, isHead }: { cells: [string, string, string]; isHead?: boolean }) => (
  <View style={styles.row}>
    {cells.map((text, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a column is identified by its position
      <Text key={column} style={[styles.cell, isHead && styles.head]}>
        {text}
      </Text>
    ))}
  </View>
)

const styles = StyleSheet.create({
  scores: { flexDirection: 'row', padding: 12, borderRadius: 8, backgroundColor: '#E6F5F5' },
  score: { flex: 1, alignItems: 'center', gap: 4 },
  label: { ...theme.text.small, color: theme.slate },
  value: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  table: { maxHeight: 420, alignSelf: 'stretch' },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: theme.line },
  cell: {
    ...theme.text.small,
    flex: 1,
    paddingVertical: 8,
    paddingHorizontal: 4,
    color: theme.black,
  },
  head: { color: theme.slate },
})
