/*
 * Loads one study report and shows three of its figures as cards. `StudyReport` takes the optional
 * token from the route and wraps the content in `PlatformPage`; `Figures` makes the request and
 * draws the result.
 */
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import { Notice } from '@/components/Notice'
import { PlatformPage } from '@/components/PlatformPage'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { CourseScreens, ScreenProps } from '@/routes/routes'
import { getPersonalStudyReport } from '@/services/course/reports'
import { useDispatch } from '@/store'

export const StudyReport = ({ route }: ScreenProps<CourseScreens, 'StudyReport'>) => (
  <PlatformPage path="/Course/StudyReport">
    <Figures token={route.params?.token} />
  </PlatformPage>
)

function Figures({ token }: { token?: string }) {
  const dispatch = useDispatch()
  // The rest of the record, without the report itself, goes to `Notice`, which stands in for the
  // cards until there is a report.
  const { record: report, ...loading } = useRecord(
    'report',
    () => dispatch(getPersonalStudyReport({ token })),
    '学习报告加载失败',
  )
  if (!report) return <Notice {...loading} />
  // `as const` keeps the icon names as literal types instead of widening them to `string`. A value
  // of 0 is shown as 0, because `??` replaces only null and undefined with dashes.
  const figures = [
    { label: '今日学习', value: report.todayStudyTime, icon: 'clock' },
    { label: '连续学习', value: report.continueStudyDays, icon: 'calendar' },
    { label: '总计学习', value: report.allDayStudyTime, icon: 'cap' },
  ] as const
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {figures.map(({ label, value, icon }) => (
        <Card key={label} accessible style={styles.figure}>
          <Icon name={icon} size={36} color={theme.primaryColor} />
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value ?? '--'}</Text>
        </Card>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 20 },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  label: { ...theme.text.large, flex: 1, color: theme.slate },
  value: { ...theme.text.huge, color: theme.black, fontWeight: 'bold' },
})
