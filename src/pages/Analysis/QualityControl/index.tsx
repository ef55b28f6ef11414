/*
 * Lists the exams from the local `exams` module below two totals, with a tag that marks the data
 * as samples. No request is made here. A press on an exam opens the page with its questions and
 * passes the ID to find it by and the name for the heading.
 */
import { StyleSheet, Text, View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Icon } from '@/components/Icon'
import { Tag } from '@/components/Tag'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { AnalysisScreens, ScreenProps } from '@/routes/routes'
import { DarkPage } from '../components/DarkPage'
import { StatisticsCard } from '../components/StatisticsCard'
import { exams } from './exams'

/** The exams on the quality of care. */
export function QualityControl({ navigation }: ScreenProps<AnalysisScreens, 'QualityControl'>) {
  // Adds up the lengths of the question lists: exams with 10, 15 and 5 questions give 30. The
  // start value makes an empty list give 0 instead of throwing.
  const total = exams.reduce((sum, { questions }) => sum + questions.length, 0)
  return (
    <DarkPage>
      <Tag type="warn" text="示例数据" />
      <StatisticsCard
        items={[
          { title: '考核项总数', number: exams.length, unit: '项' },
          { title: '试题总数', number: total, unit: '道' },
        ]}
      />
      <HomeSectionTitle label="质控考核列表" color={theme.white} />
      <View style={styles.list}>
        {exams.map(({ id, name }) => (
          <Touch
            key={id}
            role="link"
            style={styles.exam}
            onPress={() =>
              navigation.navigate('QualityControlQuestionDetail', { examId: id, examName: name })
            }
          >
            <Text style={styles.name}>{name}</Text>
            <Icon name="forward" size={16} color={theme.white} />
          </Touch>
        ))}
      </View>
    </DarkPage>
  )
}

/**
 * `minHeight` lets a row grow when a long name wraps. The name takes the free width, which keeps
 * the arrow at the right edge.
 */
const styles = StyleSheet.create({
  list: { gap: 12 },
  exam: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderLeftWidth: 4,
    borderLeftColor: theme.primaryColor,
    borderRadius: 8,
    backgroundColor: theme.black,
  },
  name: { ...theme.text.large, flex: 1, color: theme.white },
})
