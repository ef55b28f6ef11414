import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import { Tag } from '@/components/Tag'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { getPersonalStudyReport } from '@/services/course/reports'
import { useDispatch } from '@/store'

/** The user's study time. The card overlaps the lower edge of the header. */
export function StudyCard() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { record: report = {} } = useRecord('report', () => dispatch(getPersonalStudyReport()))

  return (
    <View style={styles.place}>
      <View style={styles.band} />
      <Card style={styles.card}>
        <View style={styles.sign}>
          <Icon name="cap" size={84} color="#D5F3F3" />
        </View>
        <View style={styles.head}>
          <Text style={styles.label}>今日学习</Text>
          <TextButton
            hasArrow
            text="我的任务"
            onPress={() => navigate('CourseTask', { screen: 'CourseTaskList' })}
          />
        </View>
        <Text style={styles.today}>{report.todayStudyTime ?? '--'}</Text>
        <View style={styles.chips}>
          <Tag type="success" text={`连续学习：${report.continueStudyDays ?? '--'}`} />
          <Tag type="success" text={`总计学习：${report.allDayStudyTime ?? '--'}`} />
        </View>
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { paddingTop: 5, paddingHorizontal: 20 },
  /** Continues the header's colour behind the card. */
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 60,
    backgroundColor: theme.primaryColor,
  },
  card: { gap: 6 },
  sign: { position: 'absolute', right: 12, bottom: 4 },
  head: { zIndex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  label: { ...theme.text.normal, color: theme.slate },
  today: { ...theme.text.huge, color: theme.black, fontWeight: 'bold' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
})
