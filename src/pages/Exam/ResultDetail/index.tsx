/*
 * Pages through the judged questions of one result. The place in the list is the only position
 * kept here: the bar changes it through setPlace, and the question, its answer and the bar's index
 * all follow from it. On the last question the bar gets a button for leaving instead of its
 * default.
 */
import { useLayoutEffect, useState } from 'react'
import { Icon } from '@/components/Icon'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useFlagSecure } from '@/platform/flagSecure'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { AnswerInput } from '../components/AnswerInput'
import { CollectButton, useCollection } from '../components/CollectButton'
import { HeaderButton } from '../components/HeaderButton'
import { QuestionBar } from '../components/QuestionBar'
import { QuestionPage } from '../components/QuestionPage'
import { QuestionView } from '../components/QuestionView'
import { useLeave } from '../useLeave'
import { useResult } from '../useResult'
import { RightAnswer } from './RightAnswer'

/** The user's answers in a paper, one at a time, with the right ones. */
export function ResultDetail({ route, navigation }: ScreenProps<ExamScreens, 'ResultDetail'>) {
  const { type, index = 0 } = route.params
  const { record: result, ...loading } = useResult(route.params)
  const [place, setPlace] = useState(Number(index))
  // Kept on the screen because CollectButton is keyed by question and mounts anew at each step;
  // bookmarks held inside it would be lost.
  const collection = useCollection()
  // The header effect depends on leave, so a new function at each render would set the options
  // again each time.
  const leave = useStableCallback(useLeave(route.params))
  useFlagSecure()

  const isLoaded = !!result
  // Has to stay above the early return, as hooks must run in the same order at each render.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => isLoaded && <HeaderButton text="离开考场" onPress={() => leave()} />,
    })
  }, [navigation, isLoaded, leave])

  const list = result?.questions ?? []
  // A place outside the list falls back to the first question: 12 in a list of 10 shows number 1.
  // An empty list leaves nothing, and the Notice appears.
  const question = list[place] ?? list[0]
  if (!question) return <Notice {...loading} />
  const isRight = question.status === 'RIGHT'
  // The index counts from 0, so 9 + 1 equals 10 on the last of ten.
  const isLast = question.index + 1 === list.length

  return (
    <>
      <QuestionPage key={question.id}>
        <QuestionView
          question={question}
          total={list.length}
          aside={
            <Icon name={isRight ? 'check' : 'close'} color={isRight ? '#32C074' : theme.red} />
          }
        />
        <RightAnswer question={question} />
        <AnswerInput question={question} />
      </QuestionPage>
      <QuestionBar
        list={list}
        index={question.index}
        show={setPlace}
        next={isLast ? { label: '离开考场', submit: leave } : undefined}
      >
        {type === 'QUESTION' && <CollectButton key={question.id} {...{ question, collection }} />}
      </QuestionBar>
    </>
  )
}
