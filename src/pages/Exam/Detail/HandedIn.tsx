import { useFocusEffect } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Empty } from '@/components/Empty'
import { useDialog } from '@/components/Modal/dialog'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { useLeave } from '../useLeave'
import type { Outcome } from './useHandIn'
import type { OpenPaper } from './usePaper'

type HandedInProps = Pick<ScreenProps<ExamScreens, 'ExamDetail'>, 'route' | 'navigation'> & {
  opened: OpenPaper
  outcome: Outcome
}

const TIME_UP = '考试时间已到，已自动提交试卷'
const ALREADY_TAKEN = '您已完成过该考核，请勿重复提交'
const CONTACT_EXAMINER = '若考试存在问题，请联系监考人员'

/** Shows the outcome of a paper in a dialog or on the result's page, and leaves the exam afterwards. */
export function HandedIn({ route, navigation, opened, outcome }: HandedInProps) {
  const { id, paper, occasion } = opened
  const { result, wasSent, isTimeUp } = outcome
  const { type, meetId, courseId } = occasion
  const { isFromHome } = route.params
  const { showAlert, showConfirm } = useDialog()
  const leave = useLeave({ type, meetId, isFromHome })

  const finalScore = result?.finalScore
  const leaveWithResult = () => leave(result && { examId: id, finalScore })
  /** With its own key, the dialog is shown even if another one is open. */
  const dialog = (title: string, ...lines: (string | false)[]) => ({
    key: 'exam-outcome',
    type: 'ok' as const,
    title,
    info: [isTimeUp && TIME_UP, ...lines].filter(Boolean).join('\n'),
  })

  function showCourseOutcome(isPass?: string) {
    if (isPass === 'Y') {
      showAlert({ ...dialog('考核成功'), okText: '继续学习', onOk: () => leave() })
    } else if (isPass === 'N') {
      showConfirm({
        ...dialog('考核失败', '失败原因：未达到考核要求'),
        type: 'fail',
        okText: '重新考核',
        onOk: () => navigation.replace('ExamDetail', { id, type: 'COURSE', courseId }),
        onCancel: leave,
      })
    } else leave()
  }

  const showOutcome = useStableCallback(() => {
    const { showScore } = paper
    if (!result) {
      return wasSent
        ? showAlert({ ...dialog('交卷成功', '您已完成试卷'), onOk: () => leave({ examId: id }) })
        : showAlert({ ...dialog('错误', ALREADY_TAKEN), type: 'warn', onOk: () => leave() })
    }
    if (courseId) return showCourseOutcome(result.isPass)
    if (showScore === 'N' || showScore === 'X') {
      const score = showScore === 'X' ? `，考核分数：${finalScore ?? 0}分` : ''
      return showAlert({ ...dialog('交卷成功', `您已完成试卷${score}`), onOk: leaveWithResult })
    }
    navigation.replace('Result', {
      type,
      id: String(result.id || result.mongoId),
      meetId,
      showScore,
      isFromHome,
    })
    if (isTimeUp) showAlert({ ...dialog('考试结束', CONTACT_EXAMINER), type: 'warn' })
  })

  useFocusEffect(showOutcome)
  useLayoutEffect(() => navigation.setOptions({ headerRight: undefined }), [navigation])

  return (
    <Empty text="试卷已提交">
      <Button type="primary" label="离开考场" style={styles.button} onPress={leaveWithResult} />
    </Empty>
  )
}

const styles = StyleSheet.create({ button: { minWidth: 160, marginTop: 12 } })
