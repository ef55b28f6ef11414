/*
 * Lays out the start page of quality management with fixed sample content: a search bar, a link to
 * the notices, tabs and five identical cards, with a button for the event form. The link and that
 * button lead to the other screens of the feature. The selected tab is kept in local state, and
 * the cards don't depend on it.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { HomeListTitle } from '@/components/HomeListTitle'
import { IconButton } from '@/components/IconButton'
import { LinkItem } from '@/components/LinkItem'
import { ListCard } from '@/components/ListCard'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { SubmitBar } from '@/components/SubmitBar'
import { Tabs } from '@/components/Tabs'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import type { NurseQualityScreens, ScreenProps } from '@/routes/routes'

/** The first page of quality management. It shows samples: the server has no request for indicators yet. */
export function FeeStatistics({ navigation }: ScreenProps<NurseQualityScreens, 'FeeStatistics'>) {
  // Must equal the value of an entry in `TABS`; this is the first one.
  const [tab, setTab] = useState('全部')
  return (
    <>
      <WhiteSearchBar onSubmitEditing={() => {}} />
      <ScrollView contentContainerStyle={styles.content}>
        <LinkItem
          icon="bell"
          title="质控通知"
          style={styles.notices}
          onPress={() => navigation.navigate('QualityNotice')}
        />
        <HomeListTitle long button={<IconButton icon="filter" label="筛选" size={20} />}>
          <Tabs tabs={TABS} currentTab={tab} changeTab={setTab} />
        </HomeListTitle>
        {[1, 2, 3, 4, 5].map((id) => (
          <QualityIndicatorCard key={id} />
        ))}
      </ScrollView>
      <SubmitBar
        label="新增指标"
        isBusy={false}
        submit={() => navigation.navigate('EventRecord')}
      />
    </>
  )
}

/**
 * The visible words also serve as the values, so '全部' becomes `{ label: '全部', value: '全部' }`.
 * Rewording the first label therefore means changing the initial state in `FeeStatistics` too.
 */
const TABS = ['全部', '0-1类', '总结类'].map((value) => ({ label: value, value }))

/**
 * Takes no props, so its copies on the page all show the same title and facts. The tag '示例数据'
 * tells the user that the data is a sample.
 */
const QualityIndicatorCard = () => (
  <ListCard
    title="本医院任务测试"
    aside={
      <>
        <Tag type="warn" text="示例数据" />
        <Text style={styles.link}>预警配置</Text>
      </>
    }
  >
    <View style={styles.facts}>
      {FACTS.map(([label, value], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the sample has the same row twice
        <View key={index} style={styles.fact}>
          <Text style={styles.text}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
    <View style={styles.foot}>
      <Text style={styles.text}>类别：分值类</Text>
      <Button type="primary" size="mini" label="指标录入" />
    </View>
  </ListCard>
)

/**
 * Pairs of a label and its value, which the card reads by position. The list is fixed, so the
 * index used as a key stays with the same row from one render to the next.
 */
const FACTS = [
  ['达标标准', '平均分'],
  ['指标等级', '一级'],
  ['达标标准', '平均分'],
]

/**
 * Inside `facts`, which is a row, `flex: 1` gives the three facts equal shares of the width that
 * the padding leaves. `foot` pushes the category and the button to opposite ends.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  notices: { marginHorizontal: 20, marginVertical: 12 },
  link: { ...theme.text.small, color: '#007A80' },
  facts: {
    flexDirection: 'row',
    padding: 12,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  fact: { flex: 1, alignItems: 'center', gap: 4 },
  text: { ...theme.text.small, color: theme.slate },
  value: { ...theme.text.normal, color: theme.black },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 4,
  },
})
