import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { showFailure } from '@/components/Toast/toasts'
import { useLatestRequest } from '@/hooks/useLatestRequest'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { getUserExam } from '@/services/exam/papers'
import { useDispatch, useSelector } from '@/store'

/** Reminds the user of a formal exam that she has begun and not handed in. */
export function useUnfinishedExam() {
  const dispatch = useDispatch()
  const navigation = useNavigation()
  const { showAlert } = useDialog()
  const token = useSelector(({ auth }) => auth.token)

  const { begin } = useLatestRequest()

  const remind = useStableCallback(async () => {
    const isLatest = begin()
    // The user may have just closed the login popup to look around, so this request doesn't open it again.
    const exam = await dispatch(getUserExam({ noLoginPopup: true }))
    const { paperId, paperName } = exam ?? {}
    // A late response may name an exam that the user has handed in since.
    if (!paperId || !isLatest() || !navigation.isFocused()) return
    showAlert({
      type: 'warn',
      title: '您有未完成的考试',
      info: `《${paperName}》`,
      okText: '去完成',
      showRightClose: true,
      onOk: () =>
        navigation.navigate('Exam', {
          screen: 'ExamDetail',
          params: { id: paperId, isFromHome: true },
        }),
    })
  })

  useFocusEffect(
    useCallback(() => {
      if (token) remind().catch((failure) => showFailure(failure, '未完成的考试查询失败'))
    }, [token, remind]),
  )
}
