import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Empty } from '@/components/Empty'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { CourseTaskScreens, ScreenProps } from '@/routes/routes'
import { splitByComma } from './splitByComma'

export function CourseSelect({ route }: ScreenProps<CourseTaskScreens, 'CourseSelect'>) {
  const { courseIds = '', courseNames = '', courseTaskId } = route.params
  const { navigate } = useNavigation()
  const names = splitByComma(courseNames)
  const ids = splitByComma(courseIds).slice(0, names.length)
  if (!ids.length) return <Empty />
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {ids.map((id, index) => (
        <Touch
          key={id}
          role="link"
          onPress={() =>
            navigate('Course', { screen: 'CourseDetail', params: { id, courseTaskId } })
          }
        >
          <Card style={styles.row}>
            <View style={styles.circle}>
              <Text style={styles.number}>{index + 1}</Text>
            </View>
            <Text numberOfLines={2} style={styles.name}>
              {names[index]}
            </Text>
            <Icon name="forward" size={16} color={theme.slate} />
          </Card>
        </Touch>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { gap: 10, padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  circle: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: theme.primaryColor,
  },
  number: { ...theme.text.normal, color: theme.white },
  name: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.black, fontWeight: 'bold' },
})
