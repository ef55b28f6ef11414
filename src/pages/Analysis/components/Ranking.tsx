/*
 * Draws a titled list of numbered rows, each with a text and a bar for its share. Ranks follow the
 * order in which the rows arrive, so callers must sort them first. Without rows, the empty text
 * takes the place of the list.
 */
import { StyleSheet, Text, View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { ProgressBar } from '@/components/ProgressBar'
import { theme } from '@/components/theme'
import { AnalysisEmpty } from './Empty'

export type Ranked = {
  title: string
  /** The share of the total, from 0 to 1. `NaN` or `Infinity` if the total is missing or 0. */
  percent: number
  /** Shown above the bar instead of the percentage. */
  value?: string
}

/**
 * `rows` may be undefined, as when a record comes without its list. That is treated like an empty
 * array.
 */
type RankingProps = { title: string; rows?: Ranked[] }

export const Ranking = ({ title, rows = [] }: RankingProps) => (
  <>
    <HomeSectionTitle label={title} color={theme.white} />
    {rows.length ? (
      <View role="list" style={styles.rows}>
        {rows.map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two questions may have the same text
          <Row key={index} rank={index + 1} {...row} />
        ))}
      </View>
    ) : (
      <AnalysisEmpty />
    )}
  </>
)

/**
 * Text and bar are worked out separately: a caller's `value` replaces only the text, while the bar
 * still follows `percent` and is empty if that isn't finite. The outer view is read out as one
 * item with rank, title and text, so the bar is hidden from screen readers.
 */
function Row({ rank, title, percent, value }: Ranked & { rank: number }) {
  // 57 / 200 * 100 is 28.499999999999996, which would be rounded to 28 instead of 29.
  const share = Number.isFinite(percent)
    ? `${Math.round(Number((percent * 100).toFixed(6)))}%`
    : '-'
  // A share of 0.285 without a `value` gives "29%"; with the `value` "30人" that text is used
  // instead.
  const text = value ?? share
  return (
    <View
      accessible
      role="listitem"
      aria-label={`第${rank}名，${title}，${text}`}
      style={styles.row}
    >
      <View style={[styles.rank, rank <= 3 && styles.medal]}>
        <Text style={[styles.number, rank >= 10 && styles.smallNumber]}>{rank}</Text>
      </View>
      <View style={styles.content}>
        <View style={styles.line}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.value}>{text}</Text>
        </View>
        <View aria-hidden>
          <ProgressBar
            percent={Number.isFinite(percent) ? percent : 0}
            colors={BLUE}
            style={styles.track}
          />
        </View>
      </View>
    </View>
  )
}

/**
 * Rows read this only when they render, after the whole module has run, so it can stand below the
 * function that uses it.
 */
const BLUE = ['#B4F3F3', '#2276FC'] as const

const styles = StyleSheet.create({
  rows: { gap: 20 },
  row: { flexDirection: 'row', gap: 12 },
  rank: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  medal: { backgroundColor: '#C77B30' },
  number: { ...theme.text.large, color: theme.white, fontWeight: 'bold' },
  smallNumber: theme.text.normal,
  content: { flex: 1, minWidth: 0, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  title: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.white },
  value: { ...theme.text.large, color: theme.white, fontWeight: 'bold' },
  track: { height: 10, borderRadius: 5, backgroundColor: 'rgba(255, 255, 255, 0.12)' },
})
