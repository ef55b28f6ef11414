import { StyleSheet, View } from 'react-native'
import { AboveKeyboard } from '@/components/AboveKeyboard'
import { Header } from '@/components/Header'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { IconButton } from '@/components/IconButton'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import type { CourseScreens, ScreenProps } from '@/routes/routes'
import { Body } from './Body'
import { CourseVideoHeader } from './CourseVideoHeader'
import { useAssist } from './useAssist'
import { useCourse } from './useCourse'
import { useLessonPlayer } from './useLessonPlayer'
import { useLike } from './useLike'

/** A link to another course may be opened while this page is shown. The `key` then starts a new page. */
export function CourseDetail({ route }: ScreenProps<CourseScreens, 'CourseDetail'>) {
  const { id, meetId, courseTaskId, internshipTaskId } = route.params
  return <CoursePage key={[id, meetId, courseTaskId, internshipTaskId].join()} {...route.params} />
}

function CoursePage({ shadeCode, ...opened }: CourseScreens['CourseDetail']) {
  const records = useCourse(opened)
  const { course, like } = useLike(opened.id, records.course.record)
  const player = useLessonPlayer(opened)
  useAssist(shadeCode)
  useLightStatusBar()

  const isLiked = course?.likeStatus === 'Y'
  const likeButton = course && !player.isPanelOpen && (
    <IconButton
      icon={isLiked ? 'likeFilled' : 'like'}
      label="点赞"
      aria-pressed={isLiked}
      color={theme.white}
      onPress={() => void like()}
    />
  )
  return (
    <AboveKeyboard>
      {!player.isFull && (
        <Header bgColor="transparent" statusBarColor="#000" rightRender={() => likeButton} />
      )}
      <CourseVideoHeader course={course} lessons={records.lessons.record ?? []} player={player} />
      <View style={[styles.body, player.isFull && styles.hidden]}>
        {course ? (
          <Body opened={opened} records={records} course={course} player={player} />
        ) : (
          <Notice {...records.course} gone="课程不存在" />
        )}
      </View>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  hidden: { display: 'none' },
})
