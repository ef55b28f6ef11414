import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { useStableCallback } from '@/hooks/useStableCallback'
import { getUserExam } from '@/services/exam/papers'
import type { UndoneExam } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { explain } from '../useUser'

/** Reminds the user of a formal exam that she has begun and not handed in, each time she comes to Home. */
export function useUnfinishedExam() {
  const dispatch = useDispatch()
  const { isFocused, navigate } = useNavigation()
  const { showAlert } = useDialog()
  const { record: exam } = useRecord('exam', () =>
    // The user may have just closed the login popup to look around, so this request doesn't open it again.
    dispatch(getUserExam({ noLoginPopup: true })).catch(explain('未完成的考试查询失败')),
  )

  // The record may load several times during one visit of Home.
  const isDue = useRef(true)
  useFocusEffect(
    useCallback(
      () => () => {
        isDue.current = true
      },
      [],
    ),
  )

  const remind = useStableCallback(({ paperId, paperName }: Partial<UndoneExam>) => {
    if (!paperId || !isFocused() || !isDue.current) return
    isDue.current = false
    showAlert({
      key: 'unfinished-exam',
      type: 'warn',
      title: '您有未完成的考试',
      info: `《${paperName}》`,
      okText: '去完成',
      showRightClose: true,
      onOk: () =>
        navigate('Exam', { screen: 'ExamDetail', params: { id: paperId, isFromHome: true } }),
    })
  })
  useEffect(() => {
    if (exam) remind(exam)
    // Another user may have signed in.
    else isDue.current = true
  }, [exam, remind])
}
