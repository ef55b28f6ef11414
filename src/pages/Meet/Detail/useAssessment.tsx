import { isUnanswered } from '@/api/failure'
import { usePopup } from '@/components/Modal/BottomPopup'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { myMeetAssessmentOverview, queryMeetTestResult } from '@/services/exam/assessment'
import type { AssessmentOverview, MeetExamResult } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { MeetExam } from './MeetExam'
import { LostScores } from './MeetExam/LostScores'
import { Scores } from './MeetExam/Scores'

/** Opens an assessment of a meeting: the paper or, after the first attempt, the results. */
export function useAssessment(meetId: string) {
  const dispatch = useDispatch()
  const { navigate, isFocused } = useNavigation()
  const { showAlert } = useDialog()
  const { showBottomPopup, closeBottomPopup } = usePopup()

  function openPaper({ testPaperInfo }: MeetExamResult) {
    closeBottomPopup()
    if (!testPaperInfo?.id) return toast.show('获取考试信息失败')
    const { id, paperName: name, startType, paperContent: tip, endTime } = testPaperInfo
    const paper = {
      id,
      meetId,
      name,
      startType,
      tip,
      testEndDate: endTime,
      type: 'MEETING',
    } as const
    navigate('Exam', { screen: 'Introduce', params: paper })
  }

  function openResult(id: string, { testPaperInfo }: MeetExamResult) {
    closeBottomPopup()
    const { showScore } = testPaperInfo ?? {}
    const params = { id, meetId, showScore, type: 'MEETING' } as const
    navigate('Exam', { screen: 'Result', params })
  }

  const loadScores = () =>
    dispatch(myMeetAssessmentOverview(meetId)).then((scores = {}) => scores, noneIfRefused)

  return async function openAssessment(columnId: string) {
    const [result, overview] = await Promise.all([
      dispatch(queryMeetTestResult(columnId, meetId)),
      // If the network loses the scores, the sheet shows the attempts, and asks for the scores again.
      loadScores().catch(() => undefined),
    ])
    if (!result || !isFocused()) return
    const { paperStatus, startTime, endTime, showScore, finalScore } = result
    if (paperStatus === '2') {
      return toast.show(`不在考试时间内，考核时间（${startTime}至${endTime}）`)
    }
    if (paperStatus === '4') return toast.show('考试已结束')
    if (!result.testPaperResultList?.length) return openPaper(result)

    if (showScore === 'X' || showScore === 'N') {
      const score = showScore === 'X' ? `，考核分数：${finalScore}分` : ''
      return showAlert({
        type: 'ok',
        title: '已考核',
        info: `您已完成考试${score}`,
        okText: '确定',
      })
    }
    showBottomPopup({
      title: '在线考核',
      showRightClose: true,
      children: (
        <MeetExam
          result={result}
          scores={overview ? <Scores overview={overview} /> : <LostScores load={loadScores} />}
          onStart={() => openPaper(result)}
          onOpen={(id) => openResult(id, result)}
        />
      ),
    })
  }
}

function noneIfRefused(reason: unknown): AssessmentOverview {
  if (isUnanswered(reason)) throw reason
  return {}
}
