import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { Failure } from '@/api/failure'
import type { Page } from '@/services/page'
import { Empty } from './Empty'
import { HomeSectionTitle } from './HomeSectionTitle'
import { Icon } from './Icon'
import { Notice } from './Notice'
import { Touch } from './Touch'
import { theme } from './theme'

/** A list as `useRecord` loads it. */
export type SectionList<Row> = {
  record?: Page<Row>
  isLoading: boolean
  failure?: Failure
  reload: () => void
}

type SectionProps<Row> = {
  title: string
  onMore: () => void
  list: SectionList<Row>
  /** Between the title and the rows. */
  banner?: ReactNode
  /** Draws the rows, if there are any. */
  children: (rows: Row[]) => ReactNode
}

export function Section<Row>({ title, onMore, list, banner, children }: SectionProps<Row>) {
  const rows = list.record?.list ?? []
  const isMissing = !list.record && (list.isLoading || list.failure)
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <HomeSectionTitle label={title} style={styles.title} />
        <Touch role="link" aria-label={`${title}，查看更多`} style={styles.more} onPress={onMore}>
          <Text style={styles.moreText}>查看更多</Text>
          <Icon name="forward" size={12} color={theme.slate} />
        </Touch>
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

/** Cards in a row that goes on beyond the edge of the screen. */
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

const styles = StyleSheet.create({
  section: { marginTop: 20, paddingHorizontal: 20 },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  title: { flex: 1 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2, padding: 12, margin: -12 },
  moreText: { ...theme.text.small, color: theme.slate },
  place: { minHeight: 130, justifyContent: 'center' },
  empty: { minHeight: 0, padding: 0 },
  // The shadows of the cards need room, too.
  strip: { marginHorizontal: -20, marginVertical: -12 },
  cards: { gap: 10, paddingHorizontal: 20, paddingVertical: 12 },
})
