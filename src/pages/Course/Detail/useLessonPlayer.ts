import { useState } from 'react'
import { showFailure } from '@/components/Toast/toasts'
import { useLatestRequest } from '@/hooks/useLatestRequest'
import { useLogin } from '@/hooks/useLogin'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { OpenedCourse } from '@/routes/routes'
import type { Lesson } from '@/services/course/types'
import { useDispatch } from '@/store'
import { type Start, startLesson } from './startLesson'

/** The video lesson that plays on the page of a course. Of two that she presses, the last one counts. */
export function useLessonPlayer(course: OpenedCourse) {
  const dispatch = useDispatch()
  const { isFocused } = useNavigation()
  const { begin } = useLatestRequest()
  const [playing, setPlaying] = useState<Start>()
  const [isFull, setFull] = useState(false)
  const [hasPanel, setPanel] = useState(false)

  const play = useStableCallback(async (lesson: Lesson) => {
    const isAwaited = begin()
    try {
      const start = await dispatch(startLesson(lesson, course))
      if (isAwaited() && isFocused()) setPlaying(start)
    } catch (reason) {
      if (!isAwaited()) return
      setFull(false)
      showFailure(reason, '视频加载失败')
    }
  })

  useLogin({
    onSignIn: () => playing?.onSignIn(),
    // Whoever comes next gets no credit for what she has watched.
    onSignOut() {
      begin()
      setPlaying(undefined)
      setFull(false)
    },
  })

  return { playing, play, isFull, setFull, hasPanel, setPanel }
}

export type LessonPlayer = ReturnType<typeof useLessonPlayer>
