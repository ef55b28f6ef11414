/*
 * Lays out the shifts of a group as buttons, in pages of two rows of four that are swiped
 * sideways. The group comes from `useGroupInUse`; `types` only supplies the notice shown while
 * there is no group. A press hands the shift to `onPick`, while the last entry opens the screen
 * that adds a shift to this group. Scrolling updates `shown`, which decides nothing but the
 * highlighted dot.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Notice } from '@/components/Notice'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { usePageWidth } from '@/hooks/usePageWidth'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { useGroupInUse } from '../useGroupInUse'
import type { useShiftTypes } from '../useShiftTypes'

const MARGIN = 16
const GAP = 8

type ShiftTypePagerProps = {
  types: ReturnType<typeof useShiftTypes>
  onPick: (type: ShiftType) => void
}

/** The shifts of the group in use, eight to a page. */
export function ShiftTypePager({ types, onPick }: ShiftTypePagerProps) {
  const group = useGroupInUse()
  const { navigate } = useNavigation()
  const width = usePageWidth()
  const [shown, setShown] = useState(0)
  // Four entries, three gaps and both margins fill the page exactly: at 375 points, (375 - 32 -
  // 24) / 4 = 79.75. Wider entries would wrap after three and break the two rows.
  const entryWidth = { width: (width - 2 * MARGIN - 3 * GAP) / 4 }
  const { isKnown, ...loading } = types
  // This return must stay below the hooks, which have to run in the same order on each render.
  if (!group) return isKnown ? null : <Notice isSmall {...loading} />

  // `timeStr` and `rangeStr` are taken out, so `onPick` gets the shift without them. The add
  // button counts as an entry: a group of eight shifts has nine entries and needs a second page,
  // and an empty group still has one page.
  const entries = [
    ...group.items.map(({ timeStr: _, rangeStr: __, ...type }) => (
      <Touch key={type.id} style={[styles.entry, entryWidth]} onPress={() => onPick(type)}>
        <Text numberOfLines={1} style={[styles.name, { color: type.color }]}>
          {type.name}
        </Text>
      </Touch>
    )),
    <Touch
      key="add"
      style={[styles.entry, entryWidth, styles.add]}
      onPress={() =>
        navigate('Schedule', { screen: 'CreateWorkTime', params: { groupId: group.id } })
      }
    >
      <Text style={[styles.name, styles.addName]}>＋ 添加</Text>
    </Touch>,
  ]
  const pages = Array.from({ length: Math.ceil(entries.length / 8) }, (_, page) =>
    entries.slice(page * 8, page * 8 + 8),
  )
  // The dot changes halfway through a swipe: at a width of 375, an offset of 200 rounds to page 1.
  return (
    <>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={50}
        style={styles.pager}
        onScroll={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {pages.map((page) => (
          <View key={page[0]?.key} style={[styles.page, { width }]}>
            {page}
          </View>
        ))}
      </ScrollView>
      {pages.length > 1 && (
        <View style={styles.dots}>
          {pages.map((page, index) => (
            <View key={page[0]?.key} style={[styles.dot, index === shown && styles.current]} />
          ))}
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  pager: { flexGrow: 0 },
  page: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
    paddingVertical: 8,
    paddingHorizontal: MARGIN,
  },
  entry: {
    minHeight: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.outline,
    borderRadius: 6,
  },
  name: { ...theme.text.small, fontWeight: 'bold' },
  add: { borderColor: theme.dangerColor, backgroundColor: 'rgba(248, 124, 146, 0.1)' },
  addName: { color: theme.dangerColor },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: theme.line },
  current: { backgroundColor: theme.primaryColor },
})
