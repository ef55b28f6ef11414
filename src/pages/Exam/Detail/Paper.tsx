import { useEffect, useLayoutEffect, useState } from 'react'
import { MessageBar } from '@/components/MessageBar'
import { useDialog } from '@/components/Modal/dialog'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useStayAwake } from '@/platform/stayAwake'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { AnswerInput } from '../components/AnswerInput'
import { HeaderButton } from '../components/HeaderButton'
import { QuestionBar } from '../components/QuestionBar'
import { QuestionPage } from '../components/QuestionPage'
import { QuestionView } from '../components/QuestionView'
import { shortTitle } from '../shortTitle'
import { useLeave } from '../useLeave'
import { ExamCountdown } from './ExamCountdown'
import { Unsent } from './Unsent'
import { useAnswers } from './useAnswers'
import { useGuard } from './useGuard'
import { type Outcome, REFUSAL, useHandIn } from './useHandIn'
import { useInvigilation } from './useInvigilation'
import type { OpenPaper } from './usePaper'

type PaperProps = Pick<ScreenProps<ExamScreens, 'ExamDetail'>, 'route' | 'navigation'> & {
  opened: OpenPaper
  onHandedIn: (outcome: Outcome) => void
}

export function Paper({ route, navigation, opened, onHandedIn }: PaperProps) {
  const { paper, occasion, draft } = opened
  const { ask, showConfirm, dismiss } = useDialog()
  const leave = useLeave({ ...occasion, isFromHome: route.params.isFromHome })
  const { list, answer, save } = useAnswers(opened)
  const [place, setPlace] = useState(0)
  const { phase, endTime, check, leaves } = useInvigilation(opened, showLimit)
  const { handIn, cancelRetry, ...submission } = useHandIn({
    opened,
    list,
    phase,
    onHandedIn,
    leave() {
      allowLeaving()
      leave()
    },
  })
  useStayAwake()

  const isOpen = phase === 'open'
  const question = list[place] ?? list[0]
  const isFormal = occasion.type === 'REAL'

  // Stable callbacks, so that choosing an option re-renders little else.
  const move = useStableCallback((next: number) => {
    setPlace(next)
    const remainingTime = Math.trunc((endTime - Date.now()) / 1000)
    if (question) save(question, { hasLeafCount: leaves.current, remainingTime }).catch(() => {})
  })
  const change = useStableCallback((input: string) => {
    cancelRetry()
    if (question) answer(question, input)
  })

  const askToHandIn = useStableCallback(async () => {
    if (submission.isBusy) return
    const unanswered = list.filter(({ status }) => !status).length
    const info = `${unanswered ? `还有${unanswered}题未做完，` : ''}确定交卷？`
    const isSure = await ask({ ...HAND_IN, info, cancelText: '继续考试', okText: '立即交卷' })
    if (isSure) handIn()
  })

  function showLimit(leaves: number) {
    showConfirm({ ...overLimit(leaves), onCancel: check, onOk: () => void handIn() })
  }

  useLayoutEffect(() => {
    navigation.setOptions({
      ...shortTitle(paper.paperName),
      headerRight: () => isOpen && <HeaderButton text="立即交卷" onPress={askToHandIn} />,
      ...(isFormal && { headerLeft: () => null }),
    })
  }, [navigation, paper, isOpen, isFormal, askToHandIn])

  const allowLeaving = useGuard({
    navigation,
    isGuarded: isFormal,
    hasSameUser: draft.hasSameUser,
    ask: askToHandIn,
  })

  // Closes the dialogs about the paper when it is no longer shown.
  useEffect(() => () => [HAND_IN.key, LIMIT, REFUSAL].forEach(dismiss), [dismiss])

  const { isBusy, message } = submission
  if (!isOpen || isBusy || !question) {
    return <Unsent {...submission} onSubmit={() => void handIn()} />
  }
  const isLast = question.index + 1 === list.length
  return (
    <>
      <QuestionPage key={question.id}>
        <MessageBar msg={message && `试卷还没有提交：${message}`} />
        <QuestionView
          question={question}
          total={list.length}
          aside={<ExamCountdown endTime={endTime} />}
        />
        <AnswerInput question={question} onPress={change} />
      </QuestionPage>
      <QuestionBar
        list={list}
        index={question.index}
        show={move}
        next={isLast ? { label: '确认交卷', submit: askToHandIn } : undefined}
        onSubmitExam={askToHandIn}
      />
    </>
  )
}

const LIMIT = 'exam-limit'
const HAND_IN = { key: 'exam-hand-in', type: 'warn', title: '提示' } as const

const overLimit = (leaves: number) =>
  ({
    key: LIMIT,
    replaces: true,
    type: 'warn',
    title: '考试结束',
    info: `您的切屏次数（${leaves}次）已达上限，请立即提交试卷\n若考试存在问题，请联系监考人员`,
    cancelText: '检查切屏',
    okText: '立即交卷',
  }) as const
