/*
 * Shows the assessments behind one examId: a card about the user with the attended and required
 * counts, then a table with a row per assessment. The user's details come from the store, while
 * rows, demand and the standard come from useLevelResult. Until that hook has a result, a Notice
 * replaces the screen. A result without rows still shows the card, with an Empty in place of the
 * table.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Empty } from '@/components/Empty'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { useSelector } from '@/store'
import { useLevelResult } from './useLevelResult'

/** One year of assessments, as a table. */
export function ScoreDetail({ route }: ScreenProps<ExamScreens, 'ScoreDetail'>) {
  const { examId, examName } = route.params
  const { userName, level, department } = useSelector(({ auth }) => auth.userInfo)
  const { result, ...loading } = useLevelResult(examId)
  if (!result) return <Notice {...loading} gone="暂无考核数据" />

  const { rows, demand, hasStandard } = result
  // Counts the theory rows whether passed or not, because the card compares assessments taken with
  // those required: 3 such rows and a demand of 4 read "3/4".
  const theory = rows.filter(({ isTheory }) => isTheory).length
  const practice = rows.filter(({ isPractice }) => isPractice).length
  // The heading has four labels, and each row below must keep four children in the same order to
  // stay under them. Shading starts with the first row and takes every second one: places 0, 2, 4.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Card style={styles.card}>
        <Text style={styles.title}>{examName}</Text>
        <InfoRow label="姓名" value={userName} />
        <InfoRow label="能级" value={level || '无'} />
        <InfoRow label="科室" value={department} />
        <InfoRow label="理论(实考/应考)" value={`${theory}/${demand.theory}`} />
        <InfoRow label="实操(实考/应考)" value={`${practice}/${demand.practice}`} />
        <Text style={styles.note}>
          {hasStandard
            ? `能级要求: 理论${demand.theory}次, 实操${demand.practice}次`
            : '无能级标准'}
        </Text>
      </Card>
      {rows.length ? (
        <Card style={styles.table}>
          <View style={styles.row}>
            {['考核类型', '考核名称', '考核项目', '状态'].map((label) => (
              <Text key={label} style={[styles.cell, styles.head]}>
                {label}
              </Text>
            ))}
          </View>
          {rows.map(({ id, name, isTheory, isPassed, content }, place) => (
            <View key={id} style={[styles.row, place % 2 === 0 && styles.shaded]}>
              <View style={styles.kind}>
                <Tag type={isTheory ? 'primary' : 'danger'} text={isTheory ? '理论' : '实操'} />
              </View>
              <Text style={styles.cell}>{name}</Text>
              <Text style={styles.cell}>{content}</Text>
              <Text style={[styles.cell, isPassed ? styles.good : styles.bad]}>
                {isPassed ? '达标' : '不达标'} •
              </Text>
            </View>
          ))}
        </Card>
      ) : (
        <Empty text="暂无考核数据" />
      )}
    </ScrollView>
  )
}

/**
 * The columns line up because kind and cell both have flex 1 and the heading shares the row style
 * with the data. The table drops its own horizontal padding so that the shading runs the full
 * width, and the rows bring 8 of their own instead.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  card: { gap: 6 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  note: { ...theme.text.small, color: theme.slate, fontStyle: 'italic' },
  table: { paddingHorizontal: 0, overflow: 'hidden' },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  shaded: { backgroundColor: theme.backgroundColor },
  kind: { flex: 1, alignItems: 'center' },
  cell: { ...theme.text.small, flex: 1, color: theme.black, textAlign: 'center' },
  head: { color: theme.slate },
  good: { color: '#07c160' },
  bad: { color: '#ff4d4f' },
})
