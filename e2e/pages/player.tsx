/*
 * Mounts the player alone with three fixed lessons. It holds the current lesson and the
 * full-screen flag, so a choice made in the player comes back to it as new props.
 */
import { registerRootComponent } from 'expo'
import { useState } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { VideoPlayer } from '@/components/VideoPlayer'

const first = { id: 1, url: '/videos/lesson.mp4', courseName: '手卫生' }
const lessons = [
  first,
  { id: 2, url: '/videos/lesson.m3u8', courseName: '无菌技术' },
  { id: 3, url: '', courseName: '隔离技术' },
]

/**
 * With `locked` in the query string, the player is told to have no seek bar.
 */
function Page() {
  const [lesson, setLesson] = useState(first)
  const [isFull, setFull] = useState(false)
  return (
    <SafeAreaProvider>
      <VideoPlayer
        videoUrl={lesson.url}
        title={lesson.courseName}
        hasSeekbar={!window.location.search.includes('locked')}
        videos={lessons}
        videoId={lesson.id}
        onPlayVideo={setLesson}
        fullScreen={isFull}
        onFullScreen={setFull}
      />
    </SafeAreaProvider>
  )
}

registerRootComponent(Page)
