import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { Lesson } from '@/services/course/types'
import { ExamRow } from './ExamRow'
import { countsAsLesson, kindOf, studyText } from './lessons'

type LessonRowProps = {
  lesson: Lesson
  isPlaying: boolean
  isOpening: boolean
  onPress: () => void
}

export function LessonRow({ lesson, isPlaying, isOpening, onPress }: LessonRowProps) {
  const { num, title, url } = lesson
  const { label, icon, color } = kindOf(lesson)
  const isLocked = !url
  return (
    <View style={styles.lesson}>
      <Touch disabled={isLocked} aria-busy={isOpening} style={styles.row} onPress={onPress}>
        <Text style={styles.number}>{String(num).padStart(2, '0')}</Text>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.title, isPlaying && styles.playing]}>
            {title}
          </Text>
          <Text style={styles.text}>
            {[label, countsAsLesson(lesson) && studyText(lesson), isPlaying && '正在播放']
              .filter(Boolean)
              .join('  |  ')}
          </Text>
        </View>
        <View style={[styles.sign, { backgroundColor: isLocked ? theme.outline : color }]}>
          {isOpening ? (
            <ActivityIndicator size="small" color={theme.white} />
          ) : (
            <Icon
              name={isLocked ? 'lock' : isPlaying ? 'chart' : icon}
              size={16}
              color={theme.white}
            />
          )}
        </View>
      </Touch>
      {!!lesson.paperId && countsAsLesson(lesson) && <ExamRow lesson={lesson} />}
    </View>
  )
}

const styles = StyleSheet.create({
  lesson: { paddingHorizontal: 20, backgroundColor: theme.white },
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 12 },
  number: { ...theme.text.huge, minWidth: 34, color: theme.grey, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  title: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  playing: { color: theme.primaryColor },
  text: { ...theme.text.small, color: theme.slate },
  sign: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
  },
})
