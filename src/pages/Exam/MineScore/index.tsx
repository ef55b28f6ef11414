/*
 * Loads the years that have results, shows them as tabs, and lets `YearScore` draw the year of the
 * chosen tab.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Empty } from '@/components/Empty'
import { Notice } from '@/components/Notice'
import { Tabs } from '@/components/Tabs'
import { useRecord } from '@/hooks/useRecord'
import { courseStatistics } from '@/services/exam/results'
import { useDispatch } from '@/store'
import { YearScore } from './YearScore'

/** The user's results in the assessments of her hospital. */
export function MineScore() {
  const dispatch = useDispatch()
  const { record: years, ...loading } = useRecord(
    'years',
    () => dispatch(courseStatistics()),
    '考试数据加载失败',
  )
  // Stays undefined until a tab is pressed, so the first year applies without an effect that
  // copies it into the state after loading.
  const [chosen, setChosen] = useState<string>()
  if (!years) return <Notice {...loading} />

  // With an empty list `years[0]?.id` is undefined, and the page ends at `Empty` instead of a bar
  // without tabs.
  const year = chosen ?? years[0]?.id
  if (!year) return <Empty text="暂无考试数据" />
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Tabs
        tabs={years.map(({ id, examYear }) => ({ label: examYear, value: id }))}
        currentTab={year}
        changeTab={setChosen}
      />
      <YearScore year={year} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 20 } })
