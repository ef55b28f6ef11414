/*
 * Shows two tabs above seven identical notice cards with fixed text. The selected tab is kept in
 * local state for the tab bar, and the cards don't depend on it.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ListCard } from '@/components/ListCard'
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'

/** Notices of adverse events and warnings. All of them are samples. */
export function QualityNotice() {
  // 1 is the value of the first entry in `TABS`, so the notices of adverse events are selected at
  // first.
  const [tab, setTab] = useState(1)
  useHeaderSearch()
  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={tab} changeTab={setTab} />
      <ScrollView contentContainerStyle={styles.content}>
        {[1, 2, 3, 4, 5, 6, 7].map((id) => (
          <ListCard
            key={id}
            title="本医院医院任务测试不达标"
            aside={<Tag type="warn" text="示例数据" />}
          >
            <Text style={styles.text}>指标类别：分值类</Text>
            <View style={styles.foot}>
              <Text style={styles.text}>2022年6月1日</Text>
              <Text style={styles.text}>科室一</Text>
            </View>
          </ListCard>
        ))}
      </ScrollView>
    </>
  )
}

/**
 * Numbers identify the tabs, so a label can be reworded without touching the state.
 */
const TABS = [
  { label: '不良事件通知', value: 1 },
  { label: '预警通知', value: 2 },
]

/**
 * `space-between` in `foot` puts the date and the department at opposite ends of the tinted box.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  text: { ...theme.text.small, color: theme.slate },
  foot: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 4,
    padding: 8,
    borderRadius: 6,
    backgroundColor: theme.backgroundColor,
  },
})
