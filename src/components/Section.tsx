/*
 * Shows a titled part of a page with a button to the full list, and a sideways strip for cards.
 * `Section` picks one of three bodies: the caller's rows, a notice while the record is missing
 * because it is loading or has failed, or a sign that the list is empty.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Failure } from '@/api/failure'
import { asList, type Page } from '@/services/page'
import { Empty } from './Empty'
import { HomeSectionTitle } from './HomeSectionTitle'
import { Notice } from './Notice'
import { TextButton } from './TextButton'

/** A list as `useRecord` loads it. */
export type SectionList<Row> = {
  /**
   * May be present together with `isLoading` or `failure`. Its rows are then shown, so a reload
   * doesn't hide them.
   */
  record?: Page<Row>
  isLoading: boolean
  failure?: Failure
  reload: () => void
}

type SectionProps<Row> = {
  title: string
  onMore: () => void
  list: SectionList<Row>
  /** Shown between the title and the rows. */
  banner?: ReactNode
  /** Renders the rows. Not called for an empty list. */
  children: (rows: Row[]) => ReactNode
}

export function Section<Row>({ title, onMore, list, banner, children }: SectionProps<Row>) {
  const rows = asList(list.record)
  // Tells a list that isn't there yet from one that is loaded and empty, as both give no rows.
  const isMissing = !list.record && (list.isLoading || list.failure)
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <HomeSectionTitle label={title} style={styles.title} />
        <TextButton hasArrow text="查看更多" aria-label={`${title}，查看更多`} onPress={onMore} />
      </View>
      {banner}
      {rows.length > 0 ? (
        children(rows)
      ) : (
        <View style={styles.place}>
          {isMissing ? <Notice {...list} isSmall /> : <Empty style={styles.empty} />}
        </View>
      )}
    </View>
  )
}

/** A row of cards that scrolls sideways. */
export const Strip = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.cards}
  >
    {children}
  </ScrollView>
)

/**
 * `strip` undoes the section's 20 points at each side and `cards` adds them again inside, so the
 * first card lines up with the title but the cards scroll to the section's outer edges.
 */
const styles = StyleSheet.create({
  section: { marginTop: 20, paddingHorizontal: 20 },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  title: { flex: 1 },
  place: { minHeight: 130, justifyContent: 'center' },
  empty: { minHeight: 0, padding: 0 },
  // Leaves space for the shadows of the cards.
  strip: { marginHorizontal: -20, marginVertical: -12 },
  cards: { gap: 10, paddingHorizontal: 20, paddingVertical: 12 },
})
