import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Image } from '@/components/Image'
import { Notice } from '@/components/Notice'
import { SafeHtml } from '@/components/SafeHtml'
import { CoupeTabs } from '@/components/Tabs'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { useTab } from '@/hooks/useTab'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getExpertDetail, getExpertPreside, getExpertSchedule } from '@/services/meet/experts'
import { useDispatch } from '@/store'
import { Tasks } from './Tasks'

export function ExpertIntroduce({ route }: ScreenProps<MeetScreens, 'ExpertIntroduce'>) {
  const { expertId, meetId } = route.params
  const dispatch = useDispatch()
  const [tab, setTab] = useTab(TABS, 'introduce')
  const ids = { expertId, meetId }
  const name = `${meetId} ${expertId}`
  const { record: expert, ...loading } = useRecord(
    name,
    () => dispatch(getExpertDetail(ids)),
    '嘉宾信息加载失败',
  )
  const talks = useRecord(name, () => dispatch(getExpertSchedule(ids)))
  const chairs = useRecord(name, () => dispatch(getExpertPreside(ids)))

  if (!expert) return <Notice {...loading} gone="嘉宾不存在" />
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.head}>
        {expert.headPortait ? (
          <Image source={expert.headPortait} style={styles.portrait} />
        ) : (
          <Icon name="userFilled" size={60} color={theme.grey} />
        )}
        <Text role="heading" style={styles.name}>
          {expert.expertName}
        </Text>
        <Text style={styles.unit}>{expert.workUnit}</Text>
      </View>
      <CoupeTabs tabs={TABS} currentTab={tab} changeTab={setTab} />
      <View style={styles.tab}>
        {tab === 'introduce' && <SafeHtml html={expert.briefIntroduction ?? ''} />}
        {tab === 'comments' && <Tasks {...talks} />}
        {tab === 'preside' && <Tasks {...chairs} />}
      </View>
    </ScrollView>
  )
}

const TABS = [
  { label: '嘉宾介绍', value: 'introduce' },
  { label: '学术任务', value: 'comments' },
  { label: '主持任务', value: 'preside' },
] as const

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  content: { paddingVertical: 20 },
  tab: { padding: 20 },
  head: { alignItems: 'center', gap: 6, marginBottom: 12, paddingHorizontal: 20 },
  portrait: { width: 60, height: 60, borderRadius: 30 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold', textAlign: 'center' },
  unit: { ...theme.text.small, color: theme.slate, textAlign: 'center' },
})
