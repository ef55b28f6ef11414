import { useState } from 'react'
import { showFailure } from '@/components/Toast/toasts'
import { useLatestRequest } from '@/hooks/useLatestRequest'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { OpenedCourse } from '@/routes/routes'
import type { Lesson } from '@/services/course/types'
import { useDispatch } from '@/store'
import { type PlayingLesson, startLesson } from './startLesson'

/** Plays the video lessons of a course. If the user presses two of them, only the last one plays. */
export function useLessonPlayer(course: OpenedCourse) {
  const dispatch = useDispatch()
  const { isFocused } = useNavigation()
  const { begin } = useLatestRequest()
  const [playing, setPlaying] = useState<PlayingLesson>()
  const [isFull, setFull] = useState(false)
  const [isPanelOpen, setPanelOpen] = useState(false)

  const play = useStableCallback(async (lesson: Lesson) => {
    const isLatest = begin()
    try {
      const start = await dispatch(startLesson(lesson, course))
      if (!isLatest()) return
      if (isFocused()) setPlaying(start)
    } catch (reason) {
      if (!isLatest()) return
      setFull(false)
      showFailure(reason, '视频加载失败')
    }
  })

  useLoginChanges({
    onSignIn: () => playing?.onSignIn(),
    // The next user must not get credit for what this one has watched.
    onSignOut() {
      begin()
      setPlaying(undefined)
      setFull(false)
    },
  })

  return { playing, play, isFull, setFull, isPanelOpen, setPanelOpen }
}

export type LessonPlayer = ReturnType<typeof useLessonPlayer>
