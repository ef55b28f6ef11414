import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { Lesson } from '@/services/course/types'

/** The exam of a lesson. It is locked if the lesson isn't finished, or was taken offline. */
export function ExamRow({ lesson }: { lesson: Lesson }) {
  const { id: courseId, paperId = '', paperName, percent, isOverdue, examStatus } = lesson
  const { navigate } = useNavigation()
  const isLearned = percent === 100
  const isOpen = isLearned && isOverdue === 'N'
  return (
    <Touch
      role="link"
      disabled={!isOpen}
      style={styles.row}
      onPress={() =>
        navigate('Exam', {
          screen: 'ExamDetail',
          params: { type: 'COURSE', id: paperId, courseId },
        })
      }
    >
      <View style={styles.steps}>
        <View style={[styles.dot, isLearned && styles.done]} />
        <View style={styles.line} />
        <View style={[styles.dot, examStatus === 'Y' && styles.done]} />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {paperName}
      </Text>
      <Icon
        name={isOpen ? 'exam' : 'lock'}
        size={20}
        color={isOpen ? theme.primaryColor : theme.grey}
      />
    </Touch>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 6 },
  steps: { width: 34, alignItems: 'center', marginTop: -12 },
  dot: {
    width: 8,
    height: 8,
    borderWidth: 1,
    borderColor: theme.primaryColor,
    borderRadius: 4,
    backgroundColor: theme.white,
  },
  done: { backgroundColor: theme.primaryColor },
  line: { width: 1, height: 24, backgroundColor: theme.primaryColor },
  name: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.black },
})
