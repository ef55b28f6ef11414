/*
 * Draws the row of tabs, which scrolls sideways if it is too long, and keeps the share button
 * outside the scrolling part. The page holds the current tab, and a tap only reports the new one.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { LineTabs } from '@/components/Tabs'
import { theme } from '@/components/theme'
import { useLang } from '@/i18n'
import { ShareWebcast } from './ShareWebcast'
import { type TabValue, tabsOf } from './tabs'
import type { OpenedWebcast } from './useWebcast'

/**
 * `opened` is undefined until the webcast has loaded. `tabsOf` then gives its basic tabs, and
 * there is no share button yet.
 */
type TabBarProps = { opened?: OpenedWebcast; tab: TabValue; onTab: (tab: TabValue) => void }

export function TabBar({ opened, tab, onTab }: TabBarProps) {
  const lang = useLang()
  const tabs = tabsOf(opened).map(({ label, value }) => ({ label: lang(label), value }))
  return (
    <View style={styles.bar}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <LineTabs tabs={tabs} currentTab={tab} changeTab={onTab} />
      </ScrollView>
      {opened && <ShareWebcast webcast={opened.webcast} />}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingLeft: 10,
    paddingRight: 20,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.white,
  },
})
