/*
 * Compares the assessments that the user has passed in a year with the number required, and lists
 * them in two columns. The result for the year is split into theory and practice, which are
 * counted separately for the verdict and again at the top of each column.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Empty } from '@/components/Empty'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import type { LevelRow } from '../levelScores'
import { useLevelResult } from '../useLevelResult'

/** Whether the user has passed as many assessments in a year as her level requires. */
export function YearScore({ year }: { year: string }) {
  const { result, ...loading } = useLevelResult(year)
  // Covers every case without a result. The remaining fields of the hook tell the notice what to
  // show.
  if (!result) return <Notice {...loading} gone="暂无考核数据" />

  const { rows, demand } = result
  const theory = rows.filter(({ isTheory }) => isTheory)
  const practice = rows.filter(({ isTheory }) => !isTheory)
  // Both kinds must reach their own demand, and a surplus in one doesn't make up for the other.
  // With a demand of 2 theory and 1 practice, 3 passed in theory and 0 in practice give 3 >= 2 but
  // not 0 >= 1, so the verdict is "不达标". A demand of 0 is met even without rows.
  const isMet = countPassed(theory) >= demand.theory && countPassed(practice) >= demand.practice

  // The verdict and the demand are shown even if the year has no assessments, when the empty text
  // takes the place of both columns.
  return (
    <>
      <View style={styles.row}>
        <Card style={[styles.panel, styles.wide]}>
          <Text style={styles.text}>达标情况</Text>
          <Text style={[styles.verdict, isMet ? styles.good : styles.bad]}>
            {isMet ? '达标' : '不达标'}
          </Text>
        </Card>
        <Card style={[styles.panel, styles.wide]}>
          <Text style={styles.text}>达标要求</Text>
          <Text style={styles.demand}>
            理论{demand.theory}次，实操{demand.practice}次
          </Text>
        </Card>
      </View>
      <HomeSectionTitle label="本年度考核情况" />
      {rows.length ? (
        <View style={styles.row}>
          <Column caption="理论考核合格次数" rows={theory} />
          <Column caption="实操考核合格次数" rows={practice} />
        </View>
      ) : (
        <Empty text="暂无考核数据" />
      )}
    </>
  )
}

/**
 * Shared by the verdict and the columns, so the numbers on the page can't disagree with the
 * verdict.
 */
const countPassed = (rows: LevelRow[]) => rows.filter(({ isPassed }) => isPassed).length

/**
 * The caption's number counts passed rows, but the cards below include failed ones. Three rows
 * with one failure show "2次" above three cards.
 */
const Column = ({ caption, rows }: { caption: string; rows: LevelRow[] }) => (
  <View style={styles.column}>
    <Card style={styles.panel}>
      <Text style={styles.verdict}>{countPassed(rows)}次</Text>
      <Text style={styles.text}>{caption}</Text>
    </Card>
    {rows.map(({ id, name, score, isPassed }) => (
      <Card key={id} style={styles.panel}>
        <Text style={styles.demand}>{name}</Text>
        <Text style={styles.text}>{score}分</Text>
        <Text style={[styles.text, isPassed ? styles.good : styles.bad]}>
          {isPassed ? '合格' : '不合格'}
        </Text>
      </Card>
    ))}
  </View>
)

/**
 * `good` and `bad` set just the colour and have to come last in a style array, because later
 * entries override the colour of `text` and `verdict`.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  column: { flex: 1, minWidth: 0, gap: 12 },
  wide: { flex: 1 },
  panel: { alignItems: 'center', gap: 4, paddingHorizontal: 8 },
  text: { ...theme.text.small, color: theme.slate, textAlign: 'center' },
  verdict: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  demand: { ...theme.text.normal, color: theme.black, textAlign: 'center' },
  good: { color: '#07c160' },
  bad: { color: '#ff4d4f' },
})
