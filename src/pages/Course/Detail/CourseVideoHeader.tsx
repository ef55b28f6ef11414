import { StyleSheet, View } from 'react-native'
import { HeaderShade } from '@/components/Header/HeaderShade'
import { Photo } from '@/components/Photo'
import { VideoPlayer } from '@/components/VideoPlayer'
import type { Course, Lesson } from '@/services/course/types'
import type { LessonPlayer } from './useLessonPlayer'

type CourseVideoHeaderProps = { course?: Course; lessons: Lesson[]; player: LessonPlayer }

export function CourseVideoHeader({ course, lessons, player }: CourseVideoHeaderProps) {
  const { playing, play, isFull, setFull, setPanelOpen } = player
  if (!playing) {
    return (
      <View>
        <Photo src={course?.courseMainPic} icon="book" style={styles.cover} />
        <HeaderShade />
      </View>
    )
  }
  return (
    <VideoPlayer
      startKey={playing.key}
      videoUrl={playing.videoUrl}
      startAt={playing.startAt}
      title={playing.lesson.title}
      hasSeekbar={playing.isLearned || ['N', 'R'].includes(course?.needOrder ?? '')}
      onProgress={playing.onProgress}
      onEnd={playing.onEnd}
      videos={lessons.filter(({ isVideo }) => isVideo)}
      videoId={playing.lesson.id}
      onPlayVideo={play}
      fullScreen={isFull}
      onFullScreen={setFull}
      onPanel={setPanelOpen}
    />
  )
}

const styles = StyleSheet.create({
  cover: { width: '100%', aspectRatio: 16 / 9 },
})
