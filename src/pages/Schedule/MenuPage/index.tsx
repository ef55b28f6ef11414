/*
 * Shows a grid of link tiles under a header, each of which opens one screen of the schedule
 * section. The component maps over the constant tile list, and a press passes that entry's screen
 * name to the navigator. Tile width is computed from the page width on each render, using the same
 * edge and gap constants as the styles.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { MenuPageHeader } from './MenuPageHeader'

/** A head nurse's menu. */
export function MenuPage({ navigation }: ScreenProps<ScheduleScreens, 'MenuPage'>) {
  // Four tiles fill a row.
  const width = (usePageWidth() - 2 * EDGE - 3 * GAP) / 4
  // With a page 375 wide, a tile gets (375 - 40 - 30) / 4 = 76.25. The fifth tile wraps to a
  // second row.
  return (
    <ScrollView>
      <MenuPageHeader />
      <HomeSectionTitle label="排班管理" style={styles.heading} />
      <View style={styles.tiles}>
        {TILES.map(({ title, icon, screen }) => (
          <Touch
            key={title}
            role="link"
            style={[styles.tile, { width }]}
            onPress={() => navigation.navigate(screen)}
          >
            <Icon name={icon} size={32} color={theme.primaryColor} />
            <Text numberOfLines={1} style={styles.title}>
              {title}
            </Text>
          </Touch>
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * `as const` keeps each `screen` a literal type, so `navigate` can check it against the known
 * routes. Titles serve as React keys and must stay unique.
 */
const TILES = [
  { title: '排班发起', icon: 'calendar', screen: 'CreateSchedule' },
  { title: '班种管理', icon: 'clock', screen: 'GroupManage' },
  { title: '排班设置', icon: 'settings', screen: 'SetPage' },
  { title: '审批', icon: 'check', screen: 'Approve' },
  { title: '统计', icon: 'chart', screen: 'Summary' },
] as const

/**
 * Both the width formula and the styles read these two values. Spacing changed in only one of
 * those places would make four tiles overflow the row or leave a gap at its end.
 */
const EDGE = 20
const GAP = 10

const styles = StyleSheet.create({
  heading: { marginHorizontal: EDGE, marginVertical: 12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingHorizontal: EDGE },
  tile: {
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 12,
    backgroundColor: theme.white,
  },
  title: { ...theme.text.small, color: theme.black },
})
