import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Empty } from '@/components/Empty'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { Notice } from '@/components/Notice'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { RotationScreens, ScreenProps } from '@/routes/routes'
import { getApplyList, type RotationalApplication, readRotationUnits } from '@/services/rotation'
import { useDispatch } from '@/store'
import { readTeachers } from './readTeachers'

/** The user's applications for rotations, or for one of them, with the departments and teachers. */
export function Record({ route }: ScreenProps<RotationScreens, 'Record'>) {
  const rotationalId = route.params?.rotationalId
  const dispatch = useDispatch()
  const { record, ...loading } = useRecord(
    'applications',
    () => dispatch(getApplyList()),
    '申请记录加载失败',
  )

  if (!record) return <Notice {...loading} />
  const shown = record.filter(
    (one) => !rotationalId || String(one.rotationalId) === String(rotationalId),
  )
  if (!shown.length) return <Empty />
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {shown.map((application) => (
        <ApplicationCard key={application.rotationalId} application={application} />
      ))}
    </ScrollView>
  )
}

const ApplicationCard = ({ application }: { application: RotationalApplication }) => {
  const { applyData = [] } = application
  const [first] = applyData
  const [unit] = readRotationUnits(first ?? {})
  return (
    <ListCard title={first?.rotationalTitle}>
      <InfoRow isSmall label="申请人" value={first?.userName} />
      <InfoRow isSmall label="实习单位" value={first?.hospital} />
      <InfoRow isSmall label="实习时间" value={unit && `${unit.startDate}至${unit.endDate}`} />
      {applyData.map((stage) => {
        const teachers = readTeachers(stage, application)
        return (
          <View key={stage.id} style={styles.stage}>
            <View style={styles.line}>
              <Text style={styles.time}>
                {stage.startDate}至{stage.endDate}
              </Text>
              <Text style={styles.department}>{stage.department}</Text>
            </View>
            {teachers.length > 0 && (
              <View style={styles.teachers}>
                <Text style={styles.time}>带教老师：</Text>
                {teachers.map(({ id, name }) => (
                  <Tag key={id} text={name} />
                ))}
              </View>
            )}
          </View>
        )
      })}
    </ListCard>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  stage: {
    gap: 4,
    marginTop: 4,
    padding: 8,
    borderRadius: 6,
    backgroundColor: theme.backgroundColor,
  },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  time: { ...theme.text.small, color: theme.slate },
  department: { ...theme.text.small, flexShrink: 1, color: theme.black },
  teachers: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
})
