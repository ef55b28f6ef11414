/*
 * Opens a question in a sheet where it can be answered, judged and bookmarked. The loaded question
 * is the starting point, and the first answer creates a local copy that replaces it on screen.
 * Some question types are judged shortly after a choice, others when the user presses the confirm
 * button. The analysis appears once the question is judged.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Button } from '@/components/Button'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import { getOneQuestionDetail } from '@/services/exam/collected'
import { useDispatch } from '@/store'
import { AnswerAnalysis } from '../components/AnswerAnalysis'
import { AnswerInput } from '../components/AnswerInput'
import { CollectButton, useCollection } from '../components/CollectButton'
import { QuestionView } from '../components/QuestionView'
import {
  applyAnswer,
  isJudged,
  isJudgedAtOnce,
  judgeAnswer,
  type QuestionItem,
  readQuestion,
} from '../questions'

type OneQuestionCardProps = {
  questionId: string
  /** Called when the user has added or removed the question's bookmark. */
  onCollect: () => void
  onClose: () => void
}

/** Lets the user answer one question again. */
export function OneQuestionCard({ questionId, onCollect, onClose }: OneQuestionCardProps) {
  const dispatch = useDispatch()
  const { height } = useWindowDimensions()
  const collection = useCollection(onCollect)
  // Undefined until the first answer. It isn't tied to `questionId`, so the card has to be mounted
  // anew for another question.
  const [answered, setAnswered] = useState<QuestionItem>()
  const { record, ...loading } = useRecord(
    questionId,
    async () => {
      // An empty response is passed on as it is, so that `question` stays unset and the notice
      // appears in place of the sheet's content. The position 0 of 1 presents the question as a
      // paper of its own.
      const question = await dispatch(getOneQuestionDetail(questionId))
      return question && readQuestion(question, { index: 0, total: 1 })
    },
    '题目获取失败',
  )
  // The answered copy takes precedence, so a record that loads again can't wipe out the user's
  // answer.
  const question = answered ?? record

  function answer(input: string) {
    if (!question) return
    setAnswered(applyAnswer(question, input))
    // The user should see her choice before it is judged.
    if (isJudgedAtOnce(question)) {
      // Judges the state as it is when the timer fires, not the `question` of this render, which
      // lacks the new input. If the user picks A and then B 60 ms later, the first timer judges B.
      setTimeout(() => setAnswered((latest) => latest && judgeAnswer(latest)), 100)
    }
  }
  // The scroll area takes 65% of the window's height, such as 520 of 800, whatever the question's
  // length. The confirm button is for questions that aren't judged at once, and disappears after
  // judging.
  return (
    <Sheet label="题目详情" onClose={onClose} isForm>
      <SheetBar title="题目详情" onClose={onClose} />
      {question ? (
        <>
          <ScrollView
            style={{ height: height * 0.65 }}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
          >
            <QuestionView question={question} />
            <AnswerInput question={question} onPress={answer} />
            {isJudged(question) && <AnswerAnalysis question={question} />}
          </ScrollView>
          <View style={styles.foot}>
            <CollectButton {...{ question, collection }} />
            {!isJudgedAtOnce(question) && !isJudged(question) && (
              <Button
                type="primary"
                label="确定"
                style={styles.button}
                onPress={() => setAnswered(judgeAnswer(question))}
              />
            )}
          </View>
        </>
      ) : (
        <Notice {...loading} gone="题目获取失败" />
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { gap: 20, padding: 20, paddingTop: 0 },
  foot: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 20, padding: 20 },
  button: { flex: 1 },
})
